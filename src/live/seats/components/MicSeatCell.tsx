import { Image, StyleSheet, Text, View } from 'react-native';
import { equalMe } from '@/core/session/member';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Icon } from '@/ui/Icon';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { roomFace } from '../../room/roomFace';
import { useRoom } from '../../room/useRoom';
import { type OnAirEntry, onAirType } from '../seating';

interface MicSeatCellProps {
  entry: OnAirEntry;
  /** From 1 on. */
  place: number;
  speaking: readonly string[];
  isLarge?: boolean;
}

/** One seat: who sits there, and whether they speak. */
export function MicSeatCell({ entry, place, speaking, isLarge = false }: MicSeatCellProps) {
  const { seats, isHost } = useRoom();
  const { id, username, type } = entry;
  const size = isLarge ? 88 : 60;
  const isMe = equalMe({ id });
  const isSpeaking = type !== onAirType.Mute && speaking.includes(isMe ? '0' : String(id));
  const mayRemove = id !== undefined && place > 1 && (isHost || isMe);
  return (
    <View style={[styles.cell, type === onAirType.GetTicket && styles.connecting]}>
      <View
        style={[
          styles.ring,
          { width: size + 4, height: size + 4 },
          id === undefined && styles.free,
          isSpeaking && styles.speaking,
        ]}
      >
        {id === undefined ? (
          <Icon name="icon_mic" size={20} color={text.faint} />
        ) : (
          <Image source={roomFace(entry)} style={styles.face} />
        )}
      </View>
      {mayRemove && (
        <Tappable
          aria-label={Strings.angelRadioView_kickUserOutButton}
          onPress={() => (isMe ? seats.leaveSeat() : seats.removeFromSeat(id))}
          style={styles.remove}
        >
          <View style={styles.cross}>
            <Icon name="icon_close" size={12} />
          </View>
        </Tappable>
      )}
      {type === onAirType.Mute && (
        <View style={styles.muted}>
          <Icon name="icon_mic_off" size={12} color={olNight} />
        </View>
      )}
      <Text numberOfLines={1} style={[textStyles.caption, styles.name]}>
        {username}
      </Text>
    </View>
  );
}

const { olGreen, olRed, olNight, radius, surface, text, touch } = getTheme();
const styles = StyleSheet.create({
  cell: { width: 86, alignItems: 'center' },
  connecting: { opacity: 0.6 },
  ring: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: surface.line,
    borderRadius: radius.round,
    backgroundColor: surface.fill,
  },
  free: { borderStyle: 'dashed', borderColor: text.faint },
  speaking: { borderColor: olGreen, boxShadow: `0 0 12px ${olGreen}` },
  face: { width: '100%', height: '100%', borderRadius: radius.round },
  remove: {
    position: 'absolute',
    end: 0,
    top: 28,
    width: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
  },
  cross: { padding: 4, borderRadius: radius.round, backgroundColor: olRed },
  muted: {
    position: 'absolute',
    start: 10,
    top: 42,
    padding: 4,
    borderRadius: radius.round,
    backgroundColor: 'white',
  },
  name: { maxWidth: 80, color: text.normal },
});
