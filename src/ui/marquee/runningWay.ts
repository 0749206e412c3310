import { isRightToLeft } from '@/platform/lang';

const LETTER = /[A-Za-z\u00C0-\u1FFF\u2C00-\uD7FF\uF900-\uFEFC]/;
const READ_FROM_RIGHT = /[\u0590-\u08FF\uFB1D-\uFEFC]/;

/**
 * The way of a line through its place, first word first, in points from where it would stand. Announcements and names
 * may be in another language than the app.
 */
export function runningWay(text: string, place: number, length: number) {
  const isFromRight = READ_FROM_RIGHT.test(LETTER.exec(text)?.[0] ?? '');
  const [enter, leave] = isFromRight ? [-length, place] : [place, -length];
  const standing = isRightToLeft() ? place - length : 0;
  return { from: enter - standing, to: leave - standing };
}
