/*
 * Checks how toRows sets entries among their neighbours, with two members writing from one morning
 * to the next.
 */
import { MINUTE } from '@/core/time/units';
import type { ChatMessage } from './ChatMessage';
import { toRows } from './ChatRow';

/**
 * A full minute in local time, so offsets below 1 stay within that minute.
 */
const start = new Date(2027, 2, 5, 9, 5).getTime();
const entry = (user: number, minutes?: number): ChatMessage => ({
  _id: `${user} ${minutes}`,
  kind: 'message',
  user: { _id: user },
  createdAt: minutes === undefined ? undefined : new Date(start + minutes * MINUTE),
});

it('shows the time once a minute and member, and the day where it begins', () => {
  const history = [
    entry(1, 0),
    entry(1, 0.5),
    entry(1, 0.9),
    entry(1, 1),
    entry(2, 1.1),
    entry(2, 1.2),
    entry(2, 24 * 60),
    entry(2),
  ];
  // toRows takes the newest first and returns the oldest first, so the expectations follow the
  // order written above.
  const rows = toRows(history.reverse());
  expect(rows.map(({ endsMinute }) => endsMinute)).toEqual([
    false,
    false,
    true,
    true,
    false,
    true,
    true,
    true,
  ]);
  // The seventh begins anew although the same member wrote before it, because the day has changed.
  // The last has no time, so it can't begin a day.
  expect(rows.map(({ begins }) => begins)).toEqual([
    true,
    false,
    false,
    false,
    true,
    false,
    true,
    false,
  ]);
  expect(rows.filter(({ day }) => day)).toHaveLength(1);
});
