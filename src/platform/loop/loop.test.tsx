/*
 * Checks the course of a phone loop by catching the interpolation it builds and replaying it at
 * chosen moments.
 */
import { render } from '@testing-library/react';
import { Animated } from 'react-native';

const { Loop } = jest.requireActual<typeof import('.')>('./index.tsx');

/** The positions after these shares of a turn. */
function places(phase: number, moments: readonly number[]) {
  const interpolate = jest.spyOn(Animated.Value.prototype, 'interpolate');
  render(<Loop from={{ translateX: 0 }} to={{ translateX: 100 }} ms={1_000} phase={phase} />);
  // The loop builds its transform before its opacity, so the first call belongs to `translateX`.
  const [course] = interpolate.mock.calls[0] ?? [];
  interpolate.mockRestore();
  if (!course) throw new Error('It does not move');
  const placeOf = (node: unknown) => (node as { __getValue(): number }).__getValue();
  return moments.map((moment) =>
    Math.round(placeOf(new Animated.Value(moment).interpolate(course))),
  );
}

it('runs to its end on phones, and is back at the beginning at once', () => {
  expect(places(0, [0, 0.5, 0.98, 1])).toEqual([0, 50, 98, 100]);
  // From phase 0.39 the jump comes at 1 - 0.39 = 0.61: 0.6 gives 99, 0.62 gives 1.
  expect(places(0.39, [0, 0.6, 0.62, 1])).toEqual([39, 99, 1, 39]);
});
