import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';

/** A start button that rests: it shows when it can be pressed again. */
export const Waited = ({ children }: { children: ReactNode }) => (
  <View style={styles.pill}>{children}</View>
);

const { space, radius, surface } = getTheme();
const styles = StyleSheet.create({
  pill: {
    minWidth: 240,
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    paddingHorizontal: space.xl,
    borderRadius: radius.round,
    backgroundColor: surface.fill,
  },
});
