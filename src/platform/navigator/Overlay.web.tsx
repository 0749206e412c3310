import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { pageDirection } from './StackView.web';

/** In a browser whatever is drawn last lies on top. */
export const Overlay = ({ children }: { children: ReactNode }) => (
  <View {...pageDirection()} style={styles.overlay}>
    {children}
  </View>
);

const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
});
