import type { Range } from '@/ui/Slider';

/** Between the youngest and the oldest there are at least so many years. */
const YEARS = 5;

/** The range after one end was moved: it doesn't come closer to the other than allowed. */
export function ageRange([youngest, oldest]: Range, [from, to]: Range): Range {
  if (Math.abs(to - from) >= YEARS) return [from || youngest, to || oldest];
  return from === youngest ? [from, from + YEARS] : [oldest - YEARS, oldest];
}
