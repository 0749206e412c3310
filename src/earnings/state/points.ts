export interface Amounts {
  points: number;
  cans: number;
}

export const LEAST_POINTS = 2000;

/** 20 points are 3 cans, whole ones only. Typed characters other than digits are ignored. */
export function amountsFor(field: keyof Amounts, typed: string): Amounts {
  const amount = Number(typed.replace(/\D/g, ''));
  return field === 'points'
    ? { points: amount, cans: Math.floor((amount * 3) / 20) }
    : { points: Math.floor((amount * 20) / 3), cans: amount };
}
