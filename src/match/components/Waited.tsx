/*
 * Wraps its children in a centred, rounded pill that holds no state or text of its own.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';

/** Replaces the start button, and shows when it comes back. */
export const Waited = ({ children }: { children: ReactNode }) => (
  <View style={styles.pill}>{children}</View>
);

const { space, radius, surface } = getTheme();
/**
 * The minimum sizes keep the pill from shrinking around short content, while longer content can
 * still widen it.
 */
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
