/*
 * Presses the same keys in both directions of writing and compares the value after each with the
 * expected list.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { Slider } from './Slider';

// The direction belongs to the shared document and would leak into the next test.
afterEach(() => {
  document.documentElement.dir = '';
});

function Age() {
  const [values, setValues] = useState<readonly [number]>([5]);
  return <Slider label="Age" bounds={[0, 9]} values={values} onChange={setValues} />;
}

// From right to left, ArrowRight lowers 5 to 4, and after End it gives 8; from left to right it
// stays at the bound, 9.
it.each([
  ['ltr', [6, 5, 4, 5, 9, 9, 0]],
  ['rtl', [4, 5, 4, 5, 9, 8, 0]],
])('follows the keys as one reads: %s', (direction, expected) => {
  document.documentElement.dir = direction;
  render(<Age />);
  const thumb = screen.getByRole('slider');
  const keys = ['ArrowRight', 'ArrowLeft', 'ArrowDown', 'ArrowUp', 'End', 'ArrowRight', 'Home'];
  const seen = keys.map((key) => {
    fireEvent.keyDown(thumb, { key });
    return Number(thumb.getAttribute('aria-valuenow'));
  });
  expect(seen).toEqual(expected);
});
