import { directionOf } from '@/i18n/direction';
import { isRightToLeft } from '@/platform/lang';

/**
 * The movement of a line, first word first, in points from its normal position; at `beginning` the first word is where
 * reading starts. The text may be in another language than the app.
 */
export function runningWay(text: string, place: number, length: number) {
  const [enter, begin, leave] =
    directionOf(text) === 'rtl' ? [-length, place - length, place] : [place, 0, -length];
  const standing = isRightToLeft() ? place - length : 0;
  return { from: enter - standing, beginning: begin - standing, to: leave - standing };
}
