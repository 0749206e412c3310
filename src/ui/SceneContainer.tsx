import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme } from '@/core/Theme';
import { AboveKeyboard } from '@/platform/keyboard';
import { BAR_HEIGHT } from '@/platform/navigator/NavBar';
import { evening } from './light';

interface SceneContainerProps {
  /** For screens with their own lighting. */
  isDark?: boolean;
  children?: ReactNode;
}

/** The root of a full screen, with its dark background and a glow from above. Its content ends above the keyboard. */
export function SceneContainer({ isDark, children }: SceneContainerProps) {
  // The glow begins behind the navigation bar, which is transparent.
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
