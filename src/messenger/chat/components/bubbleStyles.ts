/*
 * Holds the colours and measures that chat entries share. They are worked out once, when the
 * module loads, and don't follow later changes of the theme or of ww.
 */
import { StyleSheet } from 'react-native';
import { getTheme, ww } from '@/core/Theme';

const { solid, space } = getTheme();

export const OWN = solid.blue;
export const THEIRS = 'rgb(70, 69, 80)';
/** Colours while a voice plays. */
export const HEARD = { own: 'rgb(17, 89, 168)', theirs: '#5B5967' };

/**
 * An upper limit, not a fixed width: a ww of 390 gives 260.
 */
const BUBBLE_WIDTH = Math.round((ww * 2) / 3);
export const PICTURE_SIDE = Math.round(ww / 2);

export const bubbleStyles = StyleSheet.create({
  bubble: {
    maxWidth: BUBBLE_WIDTH,
    paddingHorizontal: 14,
    paddingVertical: 9,
    borderRadius: 20,
  },
  text: { fontSize: 16, lineHeight: 22, color: 'white' },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s },
});
