import { DAY } from '@/core/time/units';
import type { Member } from '../world/Member';
import { beginOf } from '../world/spans';
import type { World } from '../world/World';

/** On so many days of a week a host has to be on air. */
const DAYS = 5;
const WEEK = 7 * DAY;

/** The badge before the first such week, and for each one in a row. The last one stays. */
const pictures = ['candle', 'fire', 'sparkler', 'glowing-star', 'sun'];

/** The sign of a host who is on air week after week, with this week's days so far. */
export function streamBadge({ clock, files, streams }: World, member: Member) {
  const days = new Set(
    streams.all.flatMap(({ host, startedAt }) => (host === member ? [beginOf.day(startedAt)] : [])),
  );
  const daysIn = (week: number) => [...days].filter((day) => beginOf.week(day) === week).length;
  const week = beginOf.week(clock.now());
  let current_level = Number(daysIn(week) >= DAYS);
  for (let last = week - WEEK; daysIn(last) >= DAYS; last -= WEEK) current_level += 1;
  const picture = pictures[current_level] ?? pictures.at(-1);
  return {
    image_url: files.address(`/pictures/emoji/${picture}.webp`),
    continuous_days: daysIn(week),
    current_level,
  };
}
