type Step = readonly [moment: number, value: number];

/** The value at a moment from 0 to 1, eased between the steps. */
export const along =
  (first: Step, ...others: readonly Step[]) =>
  (moment: number): number => {
    let from = first;
    for (const to of others) {
      if (moment < to[0]) {
        const way = Math.max(0, (moment - from[0]) / (to[0] - from[0]));
        const soft = way < 0.5 ? 2 * way ** 2 : 1 - 2 * (1 - way) ** 2;
        return from[1] + (to[1] - from[1]) * soft;
      }
      from = to;
    }
    return from[1];
  };

/** Centres something of this size in its scene. */
export const middle = (size: number) =>
  ({
    position: 'absolute',
    top: '50%',
    start: '50%',
    width: size,
    height: size,
    margin: -size / 2,
  }) as const;
