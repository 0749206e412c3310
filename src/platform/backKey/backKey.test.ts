/*
 * Checks that Escape first leaves a focused field and reaches the back handler only with the next
 * press.
 */
import { onBackKey } from './index.web';

const pressEscape = (target: Element) =>
  target.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true }));

it('leaves a field before it leads back, also where the field keeps its keys to itself', () => {
  const back = jest.fn(() => true);
  const subscription = onBackKey(back);
  const field = document.body.appendChild(document.createElement('textarea'));
  // Stops the event on its way up; the blur still happens, because its listener on the window runs
  // earlier, in the capture phase.
  field.addEventListener('keydown', (event) => event.stopPropagation());
  field.focus();
  pressEscape(field);
  expect([document.activeElement, back.mock.calls.length]).toEqual([document.body, 0]);
  pressEscape(document.body);
  expect(back).toHaveBeenCalledTimes(1);
  subscription.remove();
});
