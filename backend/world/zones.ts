import { entryOf } from '@/core/entryOf';
import { DAY, HOUR, MINUTE } from '@/core/time/units';

/** The service's own. What is one for everybody goes by it, such as rankings and levels. */
export const HOME = 'Asia/Taipei';

/** Where most people live of countries with several zones. Elsewhere the first one of the list is theirs. */
const mainZones: Readonly<Record<string, string>> = {
  AU: 'Australia/Sydney',
  CA: 'America/Toronto',
  CL: 'America/Santiago',
  MN: 'Asia/Ulaanbaatar',
  PT: 'Europe/Lisbon',
  RU: 'Europe/Moscow',
  US: 'America/New_York',
};

const isCountry = (text: string) => /^[A-Z]{2}$/.test(text);

function findZone(country: string): string {
  const main = entryOf(mainZones, country);
  if (main || !isCountry(country)) return main ?? HOME;
  // Newer engines have a function in place of the list.
  const locale = Object(new Intl.Locale('und', { region: country }));
  const [first = HOME] = locale.getTimeZones?.() ?? locale.timeZones ?? [];
  return first;
}

const known = new Map<string, string>();

/** The time zone of a country, or of whoever has their account there. */
export function zoneOf({ country }: { readonly country: string }): string {
  const zone = known.get(country) ?? findZone(country);
  if (isCountry(country)) known.set(country, zone);
  return zone;
}

/** The milliseconds of "+08:00", wherever it stands at the end of a text. Without one it is none. */
export function offsetIn(text: string): number {
  const [, sign, hours = 0, minutes = 0] = /([+-])(\d\d):(\d\d)$/.exec(text) ?? [];
  return (Number(hours) * HOUR + Number(minutes) * MINUTE) * (sign === '-' ? -1 : 1);
}

/** How far a zone is ahead of Greenwich, by day. To ask the system takes long. */
const offsets = new Map<string, (at: number) => number>();

function readOffsets(timeZone: string): (at: number) => number {
  const format = new Intl.DateTimeFormat('en', { timeZone, timeZoneName: 'longOffset' });
  const read = (at: number) => offsetIn(format.format(at));
  const days = new Map<number, number>();
  const onDay = (day: number) => {
    const offset = days.get(day) ?? read(day * DAY);
    days.set(day, offset);
    return offset;
  };
  return (at) => {
    const day = Math.floor(at / DAY);
    const offset = onDay(day);
    // On this day the clocks change.
    return offset === onDay(day + 1) ? offset : read(at);
  };
}

function offsetAt(at: number, zone: string): number {
  const read = offsets.get(zone) ?? readOffsets(zone);
  offsets.set(zone, read);
  return read(at);
}

/** What the clocks of a zone show, written as if it were the time in Greenwich. */
export const wallClock = (at: number, zone: string): number => at + offsetAt(at, zone);

/** The first moment at which they show so much, or more: where clocks change, some times are missing or come twice. */
export function momentOf(wall: number, zone: string): number {
  const moments = [wall - DAY, wall + DAY].map((near) => wall - offsetAt(near, zone));
  const first = Math.min(...moments);
  return wallClock(first, zone) >= wall ? first : Math.max(...moments);
}
