import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { isIOS } from '../os';

/** Lies above everything. An iPhone draws modals in views of their own, and needs another one for that. */
export const Overlay = ({ children }: { children: ReactNode }) =>
  isIOS ? (
    // Otherwise screen readers would reach nothing below it, also while it is empty.
    <FullWindowOverlay unstable_accessibilityContainerViewIsModal={false}>
      {children}
    </FullWindowOverlay>
  ) : (
    <View style={styles.overlay}>{children}</View>
  );

const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
});
