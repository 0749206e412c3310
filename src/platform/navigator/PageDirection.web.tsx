import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { isRightToLeft } from '../lang';

/**
 * Styles with start and end get the direction from here, not from the page. It must stand around everything that
 * changes, since a render of it renders every view of the app.
 */
export function PageDirection({ children }: { children: ReactNode }) {
  const direction = { dir: isRightToLeft() ? 'rtl' : 'ltr' };
  return (
    <View {...direction} style={StyleSheet.absoluteFill}>
      {children}
    </View>
  );
}
