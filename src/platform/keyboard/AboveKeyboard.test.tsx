/*
 * Renders the phone's component with react-native-web, and plays the keyboard by calling the
 * listeners that it registered. The outer view measures itself and takes the covered height as its
 * margin, while the inner one stays at 0.
 */
import { act, render } from '@testing-library/react';
import type { KeyboardEventName } from 'react-native';

const listeners: [name: KeyboardEventName, listener: (event: object) => void][] = [];
jest.doMock('react-native-web/dist/exports/Keyboard', () => ({
  __esModule: true,
  default: {
    metrics: () => undefined,
    scheduleLayoutAnimation() {},
    addListener: (name: KeyboardEventName, listener: (event: object) => void) => {
      listeners.push([name, listener]);
      return { remove() {} };
    },
  },
}));
// This makes the component listen to the "Will" events that the test sends.
jest.doMock('../os', () => ({ isIOS: true }));
/**
 * Loaded only here, because `doMock` is not lifted above the imports and works only on what is
 * loaded after it.
 */
const { AboveKeyboard } = jest.requireActual<typeof import('.')>('./index.tsx');

it('ends above the keyboard wherever it stands, and within another one does nothing more', async () => {
  jest.useFakeTimers();
  // Between two bars.
  const place = { top: 100, width: 360, height: 650 } as DOMRect;
  jest.spyOn(HTMLElement.prototype, 'getBoundingClientRect').mockReturnValue(place);
  const { getByTestId } = render(
    <AboveKeyboard testID="outer">
      <AboveKeyboard testID="inner" />
    </AboveKeyboard>,
  );
  const gap = (id: string) => getByTestId(id).style.marginBottom;
  const tell = (name: KeyboardEventName, event: object) =>
    act(async () => {
      for (const [heard, listener] of listeners) if (heard === name) listener(event);
      // The measuring answers in a timer, and without this the margin would not be set yet.
      jest.runAllTimers();
    });
  // The view ends at 100 + 650 = 750, so a keyboard that begins at 500 covers 250.
  await tell('keyboardWillShow', { endCoordinates: { screenY: 500 } });
  expect([gap('outer'), gap('inner')]).toEqual(['250px', '0px']);
  await tell('keyboardWillHide', {});
  expect(gap('outer')).toBe('0px');
});
