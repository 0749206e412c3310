import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { isRightToLeft } from '../lang';

/**
 * Styles that say start and end learn the direction here, not from the page. Whenever this is drawn, every view of the
 * app is drawn anew: it stands around all that changes.
 */
export function PageDirection({ children }: { children: ReactNode }) {
  const direction = { dir: isRightToLeft() ? 'rtl' : 'ltr' };
  return (
    <View {...direction} style={StyleSheet.absoluteFill}>
      {children}
    </View>
  );
}
