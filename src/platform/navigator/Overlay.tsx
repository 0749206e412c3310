import type { FunctionComponent, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { isIOS } from '../os';

const Layer = ({ children }: { children: ReactNode }) => (
  <View style={styles.layer}>{children}</View>
);

/** Lies above everything. An iPhone draws modals in windows of their own, and needs another one for that. */
export const Overlay: FunctionComponent<{ children: ReactNode }> = isIOS
  ? FullWindowOverlay
  : Layer;

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
});
