/*
 * Shows a bar with the reason why the host can't be heard, or nothing at all. Three values from
 * the room decide: whether the host is offline, whether they are muted, and whether the room has
 * seats.
 */
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { StatusText } from '@/platform/spoken';
import { Icon } from '@/ui/Icon';
import { textStyles } from '@/ui/textStyles';
import { useRoom } from '../room/useRoom';

/** Explains the host's silence. In rooms with seats, those show who is muted. */
export default function StatusBanner() {
  const { about, seats } = useRoom();
  const isOffline = about.usePart(({ hostOffline }) => hostOffline);
  const isMuted = about.usePart(({ isStreamerMute }) => isStreamerMute);
  const hasSeats = seats.usePart(({ onAirFeature }) => onAirFeature);
  // A lost connection is shown in any room and wins over the mute text. A muted host who is online
  // gets the bar only without seats: muted with seats gives null, muted without seats gives the
  // bar.
  if (!isOffline && (hasSeats || !isMuted)) return null;
  return (
    <View style={styles.bar}>
      {!isOffline && <Icon name="icon_mic_off" size={16} />}
      <StatusText style={[textStyles.small, styles.text]}>
        {isOffline ? Strings.angelRadioView_hostDisconnect : Strings.angelRadioView_streamerMute}
      </StatusText>
    </View>
  );
}

const { space, text } = getTheme();
const styles = StyleSheet.create({
  bar: {
    minHeight: 32,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    marginTop: space.s,
    paddingHorizontal: space.l,
    backgroundColor: 'rgb(196, 44, 110)',
    pointerEvents: 'none',
  },
  text: { color: text.strong, fontWeight: '600' },
});
