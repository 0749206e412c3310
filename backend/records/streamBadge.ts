import type { Member } from '../world/Member';
import type { World } from '../world/World';
import { workDayNumber } from '../world/workDays';

/** On so many days of a week a host has to be on air. */
const DAYS = 5;

/** The badge before the first such week, and for each one in a row. The last one stays. */
const pictures = ['candle', 'fire', 'sparkler', 'glowing-star', 'sun'];

/** Weeks begin on Monday. 1970 began on a Thursday. */
const weekOf = (day: number) => Math.floor((day + 3) / 7);

/** The sign of a host who is on air week after week, with this week's days so far. */
export function streamBadge({ clock, files, streams }: World, member: Member) {
  const days = new Set(
    streams.all.flatMap(({ host, startedAt }) =>
      host === member ? [workDayNumber(startedAt, host)] : [],
    ),
  );
  const daysIn = (week: number) => [...days].filter((day) => weekOf(day) === week).length;
  const week = weekOf(workDayNumber(clock.now(), member));
  let current_level = Number(daysIn(week) >= DAYS);
  for (let last = week - 1; daysIn(last) >= DAYS; last -= 1) current_level += 1;
  const picture = pictures[current_level] ?? pictures.at(-1);
  return {
    image_url: files.address(`/pictures/emoji/${picture}.webp`),
    continuous_days: daysIn(week),
    current_level,
  };
}
