import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** In browsers the last element lies on top. */
export const Overlay = ({ children }: { children: ReactNode }) => (
  <View style={styles.overlay}>{children}</View>
);

const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
});
