/*
 * Lays out the children of a notice in a row on a coloured strip, with a small bar beneath. The
 * words are passed apart from the children, so a caller has to keep both in step.
 */
import type { ReactNode } from 'react';
import { type ColorValue, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme } from '@/core/Theme';
import { Status } from '@/platform/spoken';
import type { StatusProps } from '@/platform/spoken/types';

interface NoticeStripProps {
  /**
   * Undefined counts as left out: a caller may pass a lookup that finds nothing and gets the
   * default blue.
   */
  color?: ColorValue;
  /** The text for screen readers. */
  words: StatusProps['words'];
  children?: ReactNode;
}

/** The base of all notices at the upper edge, with a handle to push them away. */
export function NoticeStrip({ color = 'rgb(17, 89, 168)', words, children }: NoticeStripProps) {
  // The negative margin and the padding cancel out: with an inset of 44 the colour begins 44
  // points higher, but the row stays in place. Change both or neither.
  const { top } = useSafeAreaInsets();
  return (
    <Status
      words={words}
      style={[styles.strip, { marginTop: -top, paddingTop: top, backgroundColor: color }]}
    >
      <View style={styles.row}>{children}</View>
      <View style={styles.handle} />
    </Status>
  );
}

const { space, radius } = getTheme();
const styles = StyleSheet.create({
  strip: {
    borderBottomStartRadius: radius.l,
    borderBottomEndRadius: radius.l,
    boxShadow: '0 8px 32px rgba(0,0,0,0.5)',
  },
  row: {
    minHeight: 68,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
  },
  handle: {
    alignSelf: 'center',
    width: 36,
    height: 4,
    marginBottom: space.s,
    borderRadius: radius.round,
    backgroundColor: 'rgba(255,255,255,0.4)',
  },
});
