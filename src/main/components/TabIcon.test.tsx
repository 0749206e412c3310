/*
 * Checks the number on the live tab's icon: none for zero, capped above 99.
 */
import { render, screen } from '@testing-library/react';
import { TabIcon } from './TabIcon';

it.each([
  [0, null],
  [99, '99'],
  [150, '99+'],
])('shows %s streamers on air as %s', (count, text) => {
  render(<TabIcon id="ollive" selected={false} count={count} />);
  expect(screen.queryByText(/\d/)?.textContent ?? null).toBe(text);
});
