import { isInUS } from '@/core/session/languages';
import { Strings } from '@/i18n/Strings';

const digits = [1, 2, 3, 4, 5, 6, 7, 8, 9];
const MILES = 0.62137;

/** The distances to choose from, in kilometres: small steps near the member, large ones far away. */
export const distances = [10, 100, 1000]
  .flatMap((unit) => digits.map((digit) => digit * unit))
  .concat(10_000);
const farthest = distances.length - 1;

/** A distance's step on the scale. Zero means no limit. */
export const stepOf = (kilometres: number): number =>
  kilometres === 0
    ? farthest
    : Math.max(
        0,
        distances.findLastIndex((one) => one <= kilometres),
      );

export function distanceText(step: number): string {
  const kilometres = distances[step] ?? 0;
  if (step === farthest) return Strings.distanceNoLimit;
  return isInUS()
    ? `${Math.round(kilometres * MILES)} ${Strings.mile}`
    : `${kilometres} ${Strings.km}`;
}
