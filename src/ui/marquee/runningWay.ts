import { directionOf } from '@/i18n/direction';
import { isRightToLeft } from '@/platform/lang';

/**
 * The way of a line through its place, first word first, in points from where it would stand. Announcements and names
 * may be in another language than the app.
 */
export function runningWay(text: string, place: number, length: number) {
  const [enter, leave] = directionOf(text) === 'rtl' ? [-length, place] : [place, -length];
  const standing = isRightToLeft() ? place - length : 0;
  return { from: enter - standing, to: leave - standing };
}
