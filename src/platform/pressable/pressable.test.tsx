/*
 * Checks which presses the phones' `Pressable` ignores after a button has been replaced. `show`
 * draws the buttons, `press` moves the clock on and clicks, and `pressed` collects the names whose
 * handlers ran. The clock `now` carries on from test to test and moves only by hand.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';

const { Pressable } = jest.requireActual<typeof import('.')>('./index.tsx');

let now = 0;
jest.spyOn(performance, 'now').mockImplementation(() => now);

const pressed: string[] = [];

/** Shows buttons that have been there for a while. The returned function replaces them, by their keys. */
function show(...buttons: [key: string, name: string][]) {
  const draw = (all: typeof buttons) => (
    <>
      {all.map(([key, name]) => (
        <Pressable key={key} role="button" onPress={() => pressed.push(name)}>
          <Text>{name}</Text>
        </Pressable>
      ))}
    </>
  );
  pressed.length = 0;
  const { rerender } = render(draw(buttons));
  // Makes the buttons older than the pause; otherwise a press left over from an earlier test could
  // block the first one.
  now += 1000;
  return (...others: typeof buttons) => rerender(draw(others));
}

function press(name: string, { after = 100, pageY = 100 as number | undefined } = {}) {
  now += after;
  const click = new MouseEvent('click', { bubbles: true });
  // Without a `pageY`, `pageX` becomes undefined too, as for keys and screen readers.
  Object.defineProperties(click, { pageX: { value: pageY && 50 }, pageY: { value: pageY } });
  fireEvent(screen.getByText(name), click);
}

it.each([
  ['another button', 'b'],
  ['the next row of a list', 'c'],
  ['the same button with other words', 'a'],
])('takes no press for half a second where %s has come up', (_, key) => {
  const change = show(['a', 'Next'], ['c', 'Publish']);
  press('Next');
  press('Next');
  expect(pressed).toEqual(['Next', 'Next']);

  // An impatient second press, after a slow answer.
  now += 2000;
  change([key, 'Publish']);
  press('Publish');
  // 400 ms after the change and 10 pixels away, so still within both limits.
  press('Publish', { after: 300, pageY: 110 });
  expect(pressed).toEqual(['Next', 'Next']);
  // Now exactly 500 ms have passed, which is no longer under the limit.
  press('Publish');
  press('Publish', { after: 10 });
  expect(pressed).toEqual(['Next', 'Next', 'Publish', 'Publish']);
});

it('takes every press on another place, on a button that only counts, and by keys or a screen reader', () => {
  const change = show(['a', 'Like 1']);
  press('Like 1');
  change(['a', 'Like 2'], ['b', 'Send'], ['c', 'Delete']);
  press('Like 2');
  // 50 pixels away, beyond `REACH`.
  press('Send', { pageY: 150 });
  press('Delete', { pageY: undefined });
  expect(pressed).toEqual(['Like 1', 'Like 2', 'Send', 'Delete']);
});
