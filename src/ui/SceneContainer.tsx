import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { evening } from './light';

interface SceneContainerProps {
  /** The screen has lights of its own. */
  isDark?: boolean;
  children?: ReactNode;
}

/** The ground of a full screen: night, with the evening's light falling from above. */
export const SceneContainer = ({ isDark, children }: SceneContainerProps) => (
  <View style={styles.scene}>
    {!isDark && <View style={styles.light} />}
    {children}
  </View>
);

const styles = StyleSheet.create({
  scene: { flex: 1, alignSelf: 'stretch', ...getTheme().scene },
  light: {
    position: 'absolute',
    // It begins behind the navigation bar, which has no ground of its own.
    top: -64,
    start: 0,
    end: 0,
    height: 480,
    pointerEvents: 'none',
    ...evening,
  },
});
