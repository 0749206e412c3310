/*
 * Runs a small machine with one clock field inside a component and records its renders: `timed`
 * has to follow every change, `useStill` only those that touch more than the clock.
 */
import { act, render } from '@testing-library/react';
import { Text } from 'react-native';
import { createMachine } from './effects';

interface Talk {
  seconds: number;
  isMuted: boolean;
}

const { happen, useStill, timed } = createMachine<Talk, void, { pass: [Partial<Talk>] }, object>({
  initial: { seconds: 0, isMuted: false },
  step: (talk, _, ...[, change]) => [{ ...talk, ...change }],
  around: () => {},
  run: () => ({}),
  clocks: ['seconds'],
});
const drawn = jest.fn();

function Screen() {
  const { isMuted } = useStill();
  drawn(isMuted);
  // `seconds` is read inside the callback, so only the follower element renders again for it.
  return timed(({ seconds }) => <Text>{seconds}</Text>);
}

it('draws anew every second only what shows the time', () => {
  const { container } = render(<Screen />);
  act(() => happen('pass', { seconds: 1 }));
  expect(container.textContent).toBe('1');
  act(() => happen('pass', { seconds: 2, isMuted: true }));
  expect(container.textContent).toBe('2');
  // Three states, two renders: the step to second 1 changed nothing but the clock.
  expect(drawn.mock.calls).toEqual([[false], [true]]);
});
