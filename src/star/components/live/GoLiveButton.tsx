import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { goLive } from '@/live/goLive';
import type { Navigator } from '@/platform/navigator/types';
import { Icon } from '@/ui/Icon';
import { Tappable } from '@/ui/Tappable';

/** Floats in the corner of the live rooms, small enough to leave the faces free: one of the member's own is a press away. */
export const GoLiveButton = ({ navigator }: { navigator: Navigator }) => (
  <Tappable
    aria-label={Strings.liveTabView_liveCreateTitle}
    onPress={() => void goLive(navigator)}
    style={styles.button}
  >
    <LinearGradient colors={start.ground} style={styles.ground}>
      <Icon name="icon_mic" size={28} color={start.ink} />
    </LinearGradient>
  </Tappable>
);

const SIZE = 60;
const { space, radius, button } = getTheme();
const { start } = button;
const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    end: space.m,
    bottom: space.m,
    borderRadius: radius.round,
    boxShadow: '0 0 24px rgba(255,160,110,0.35)',
  },
  ground: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
  },
});
