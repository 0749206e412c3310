/*
 * Checks the sign's text and colour on either side of each limit: 10 and 11, 49 and 50.
 */
import { stockSign } from './stock';

// 12,345 divided by 10,000 is 1.2345, shown with one decimal.
it.each([
  [0, '0個', '#464550'],
  [10, '10個', '#C93D3D'],
  [11, '11個', '#A8620A'],
  [49, '49個', '#A8620A'],
  [50, '50個', '#3F7D1C'],
  [9999, '9999個', '#3F7D1C'],
  [12_345, '1.2萬', '#3F7D1C'],
])('signs a stock of %d masks', (total, text, colour) => {
  expect(stockSign({ mask_adult: total })).toEqual({ text, colour });
});
