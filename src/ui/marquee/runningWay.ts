import { directionOf } from '@/i18n/direction';
import { isRightToLeft } from '@/platform/lang';

/**
 * The way of a line through its place, first word first, and where that word is at the edge where one begins to read: in
 * points from where the line would stand. Announcements and names may be in another language than the app.
 */
export function runningWay(text: string, place: number, length: number) {
  const [enter, begin, leave] =
    directionOf(text) === 'rtl' ? [-length, place - length, place] : [place, 0, -length];
  const standing = isRightToLeft() ? place - length : 0;
  return { from: enter - standing, beginning: begin - standing, to: leave - standing };
}
