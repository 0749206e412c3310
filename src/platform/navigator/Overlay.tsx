import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { isIOS } from '../os';

/** Lies above everything. On iPhones modals are separate native views, so this must be one, too. */
export const Overlay = ({ children }: { children: ReactNode }) =>
  isIOS ? (
    // Otherwise screen readers can't reach anything below, even while it is empty.
    <FullWindowOverlay unstable_accessibilityContainerViewIsModal={false}>
      {children}
    </FullWindowOverlay>
  ) : (
    <View style={styles.overlay}>{children}</View>
  );

const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
});
