/*
 * Checks that closing gives the focus back to the earlier element, but not when a newer holder has
 * it.
 */
import { holdFocus } from './holdFocus';

const add = (tag: string) => document.body.appendChild(document.createElement(tag));

function open() {
  const node = add('div');
  const giveBack = holdFocus(node);
  return {
    node,
    close() {
      // Removing the focused node drops the focus to the body, the state `goOnAt` looks for.
      node.remove();
      giveBack();
      jest.runAllTimers();
    },
  };
}

it('gives the keys back, unless something else has taken them', () => {
  jest.useFakeTimers();
  const button = add('button');
  button.focus();
  open().close();
  expect(document.activeElement).toBe(button);

  const leaving = open();
  const next = open();
  leaving.close();
  expect(document.activeElement).toBe(next.node);
});
