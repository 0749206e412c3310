/*
 * Draws a round gradient button with a microphone icon for a navigation bar, and hands the
 * navigator to goLive on a press without waiting for the result.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { goLive } from '@/live/goLive';
import type { Navigator } from '@/platform/navigator/types';
import { Icon } from '@/ui/Icon';
import { BarButton } from '@/ui/navbar/BarButton';

/** Starts the member's own live room. It stands above the list, and covers no card. */
export const GoLiveButton = ({ navigator }: { navigator: Navigator }) => (
  <BarButton label={Strings.liveTabView_liveCreateTitle} onPress={() => void goLive(navigator)}>
    <LinearGradient colors={start.ground} style={styles.ground}>
      <Icon name="icon_mic" size={22} color={start.ink} />
    </LinearGradient>
  </BarButton>
);

/**
 * The theme is read once, when the module loads. The component above may use these constants
 * because its body runs only on render.
 */
const { radius, button } = getTheme();
const { start } = button;
const styles = StyleSheet.create({
  ground: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
  },
});
