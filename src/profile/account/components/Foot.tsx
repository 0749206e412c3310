/*
 * Pads the bottom by the safe area's inset plus the theme's large space, so the button clears a
 * home indicator and keeps a gap where the inset is zero.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme } from '@/core/Theme';

/** Holds the button at the foot of a page. */
export function Foot({ children }: { children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  return <View style={[styles.foot, { paddingBottom: bottom + space.l }]}>{children}</View>;
}

const { space } = getTheme();
const styles = StyleSheet.create({ foot: { paddingHorizontal: space.l, paddingTop: space.m } });
