import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { lit } from './lit';

interface SceneContainerProps {
  /** The screen has lights of its own. */
  isDark?: boolean;
  children?: ReactNode;
}

/** The ground of a full screen: night, with the evening's light where people are. */
export const SceneContainer = ({ isDark, children }: SceneContainerProps) => (
  <View style={styles.scene}>
    {!isDark && <View style={styles.light} />}
    {children}
  </View>
);

const styles = StyleSheet.create({
  scene: { flex: 1, ...getTheme().scene },
  light: {
    position: 'absolute',
    top: 0,
    start: 0,
    end: 0,
    height: 480,
    pointerEvents: 'none',
    // It has faded before it reaches the bar above, whose ground is plain.
    ...lit('radial-gradient(ellipse 90% 50% at 50% 50%, #F0476C24, #8A3FA01A 45%, #8A3FA000 100%)'),
  },
});
