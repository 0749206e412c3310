/** The first tick stands for all the others. */
export type PolicyTicks = readonly boolean[];

export const noTicks: PolicyTicks = [false, false, false, false, false];

export const isAgreed = ([, ...items]: PolicyTicks) => items.every(Boolean);

/**
 * With only the last item open, pressing 4 turns [false, true, true, true, false] into five times
 * true.
 */
export function pressTick(ticks: PolicyTicks, pressed: number): PolicyTicks {
  // The others follow the first tick, whatever they were.
  if (pressed === 0) return ticks.map(() => !ticks[0]);
  const next = ticks.map((ticked, index) => (index === pressed ? !ticked : ticked));
  return [isAgreed(next), ...next.slice(1)];
}
