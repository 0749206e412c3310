import type { Range } from '@/ui/Slider';

/** The smallest span between the ages. */
const YEARS = 5;

/** The range after one end was moved, which keeps its distance from the other. */
export function ageRange([youngest, oldest]: Range, [from, to]: Range): Range {
  if (Math.abs(to - from) >= YEARS) return [from || youngest, to || oldest];
  return from === youngest ? [from, from + YEARS] : [oldest - YEARS, oldest];
}
