/*
 * Checks moving within a list and finding the place for a dropped picture.
 */
import { moved, placeAt } from './order';

it('moves one entry and keeps the order of the others', () => {
  expect(moved(['a', 'b', 'c', 'd'], 0, 2)).toEqual(['b', 'c', 'a', 'd']);
  expect(moved(['a', 'b', 'c', 'd'], 3, 0)).toEqual(['d', 'a', 'b', 'c']);
});

// Column 4 is bounded to 2, and row -2 to 0. Column 2 in row 1 would be place 5, but five pictures
// end at 4.
it.each([
  ['on a place', 1.2, 0.1, 1],
  ['in the second row', 0.4, 0.6, 3],
  ['beside the grid', 4, -2, 2],
  ['behind the last picture', 2, 1, 4],
])('finds the place for a picture that is dropped %s', (_, column, row, place) => {
  expect(placeAt(column, row, 5)).toBe(place);
});
