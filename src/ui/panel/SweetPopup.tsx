import type { ReactNode } from 'react';
import { Modal, Pressable, StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';

interface SweetPopupProps {
  show?: boolean;
  /** A press that nothing in the popup takes. */
  touchOverlay?: () => void;
  children?: ReactNode;
}

/** Stands in the middle of the screen until its caller takes it away; the back key doesn't. */
export const SweetPopup = ({ show = false, touchOverlay, children }: SweetPopupProps) => (
  <Modal transparent animationType="fade" visible={show} onRequestClose={() => {}}>
    <Pressable focusable={false} onPress={touchOverlay} style={styles.layer}>
      {children}
    </Pressable>
  </Modal>
);

const styles = StyleSheet.create({
  layer: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: getTheme().surface.veil,
  },
});
