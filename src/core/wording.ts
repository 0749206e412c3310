import { Strings } from '@/i18n/Strings';
import { isInUS } from './session/languages';

export const MILES_PER_KM = 0.62137;

/** A distance in metres: "999 m", "1.3 km", and in whole miles for members in the United States. */
export function distanceDisplay2(metres: number): string {
  const km = metres / 1000;
  if (isInUS()) return `${Math.floor(MILES_PER_KM * km)} ${Strings.mile}`;
  return km < 1 ? `${Math.floor(metres)} ${Strings.m}` : `${km.toFixed(1)} ${Strings.km}`;
}

/** Of the units of a distance, lists and calls tell the same number: the whole ones. Nobody is nearer than one. */
export const wholeUnits = (distance: number) => Math.max(1, Math.floor(distance));

/** How far away somebody is, in whole units: "12km". Who seems to be right here was not located. */
export function distanceText(km?: number): string {
  if (!km) return Strings.cannotPositioning;
  return isInUS()
    ? `${wholeUnits(km * MILES_PER_KM)}${Strings.mile}`
    : `${wholeUnits(km)}${Strings.km}`;
}

/** 1234567 as "1,234,567". Meant for whole numbers: digits behind a point are grouped too. */
export const commafy = (value: number | string) =>
  String(value).replace(/\B(?=(\d{3})+(?!\d))/g, ',');

/** 1234567 as "1,234,567", and a dash for a figure that is not known yet. */
export const figureText = (value?: number | string) => (value === undefined ? '–' : commafy(value));

/** Cut to one decimal: 15.5K, 1.2M. */
export function shortCount(count = 0): string {
  const short = (unit: number) => Math.floor(count / (unit / 10)) / 10;
  if (count > 999_999) return `${short(1_000_000)}M`;
  return count > 999 ? `${short(1000)}K` : String(count);
}

/** How many are waiting, for a mark that has room for two digits. */
export const cappedCount = (count: number) => (count > 99 ? '99+' : String(count));

/** The service puts more behind some names, such as the age: "Ann, 25". This is the name alone. */
export function shortName(name: string): string;
export function shortName(name?: string): string | undefined;
export function shortName(name?: string): string | undefined {
  return name?.split(',', 1)[0] || name;
}

/** What a button does that stands beside a name, for those who hear it alone. */
export const toWhom = (action: string, name?: string) => (name ? `${action}: ${name}` : action);

/** What is seen beside a name, for those who only hear it: "Chat, 2". */
export const namedWith = (name: string, more?: string | number | false) =>
  more ? `${name}, ${more}` : name;

/** What a minute with a host costs: "20/Min". */
export const perMinute = (cans: number | string) => `${cans}${Strings.callAngel_perMin}`;

/** A name of which only the length may be seen. */
export const anonymous = (mask: string, text?: string | null) => mask.repeat(text?.length ?? 0);

/** Ordinary addresses: a name, and a domain with at least one dot. Only a mail to it tells whether it exists. */
export const isEmailAddress = (text: string) => /^[^\s@]+@[^\s@.]+(\.[^\s@.]+)+$/.test(text);
