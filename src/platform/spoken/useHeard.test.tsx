/*
 * Renders a component around `useHeard` with fake timers and a `say` that only collects its words.
 */
import { render } from '@testing-library/react';
import { useHeard } from './useHeard';

const heard: string[] = [];
jest.mock('.', () => ({ say: (words: string) => heard.push(words) }));

const PAUSE_MS = 8000;

function Lines({ all }: { all: readonly string[] }) {
  // The count of lines is the key, so rendering the same list again brings nothing new.
  useHeard({ key: all.length, words: all.at(-1) }, PAUSE_MS);
  return null;
}

it('says new lines, and of those that come too fast the last', () => {
  jest.useFakeTimers();
  const { rerender } = render(<Lines all={['Old']} />);
  const pass = (ms: number, ...added: string[]) => {
    rerender(<Lines all={['Old', ...added]} />);
    jest.advanceTimersByTime(ms);
  };
  pass(100);
  expect(heard).toEqual([]);
  pass(100, 'One');
  pass(100, 'One', 'Two');
  pass(100, 'One', 'Two', 'Three');
  // "One" had no line before it and waited 0 ms. "Two" had to wait out the 8000 ms, and "Three"
  // cleared its timer.
  expect(heard).toEqual(['One']);
  pass(PAUSE_MS, 'One', 'Two', 'Three');
  expect(heard).toEqual(['One', 'Three']);
});
