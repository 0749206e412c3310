import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme } from '@/core/Theme';
import { AboveKeyboard } from '@/platform/keyboard';
import { BAR_HEIGHT } from '@/platform/navigator/NavBar';
import { evening } from './light';

interface SceneContainerProps {
  /** The screen has lights of its own. */
  isDark?: boolean;
  children?: ReactNode;
}

/**
 * The ground of a full screen: night, with the evening's light falling from above. What stands on it ends above the
 * keyboard.
 */
export function SceneContainer({ isDark, children }: SceneContainerProps) {
  // The light begins behind the navigation bar, which has no ground of its own.
  const above = useSafeAreaInsets().top + BAR_HEIGHT;
  return (
    <View style={styles.scene}>
      {!isDark && <View style={[styles.light, { top: -above }]} />}
      <AboveKeyboard>{children}</AboveKeyboard>
    </View>
  );
}

const styles = StyleSheet.create({
  scene: { flex: 1, alignSelf: 'stretch', ...getTheme().scene },
  light: {
    position: 'absolute',
    start: 0,
    end: 0,
    height: 480,
    pointerEvents: 'none',
    ...evening,
  },
});
