/*
 * Changes the window's height before and after a field has the focus, and reads what the hook
 * says.
 */
import { act, render, screen } from '@testing-library/react';
import { useKeyboardShown } from './index.web';

const Shown = () => <output>{String(useKeyboardShown())}</output>;

/** Whether the keyboard counts as open at this height of the window. */
function at(height: number) {
  // The hook gets the height from here by way of react-native-web, while the listener for the
  // focus reads `innerHeight`, so both must agree.
  Object.defineProperty(document.documentElement, 'clientHeight', {
    value: height,
    configurable: true,
  });
  window.innerHeight = height;
  act(() => void window.dispatchEvent(new Event('resize')));
  return screen.getByRole('status').textContent;
}

it('takes no low window for a keyboard, only one that became lower while somebody writes', () => {
  render(<Shown />);
  const field = document.body.appendChild(document.createElement('textarea'));
  expect([at(800), at(400)]).toEqual(['false', 'false']);
  // The focus makes 400 the height to compare with. Three quarters of it are 300, so 390 is no
  // keyboard and 200 is one.
  field.focus();
  expect([at(390), at(200), at(400)]).toEqual(['false', 'true', 'false']);
});
