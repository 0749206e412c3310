/*
 * Checks the ranking by gifts for five taken seats at once.
 */
import { onAirType } from '../seating';
import { giftPlace } from './giftPlace';

test('who was given most comes first, and of equals who came first', () => {
  const seats = [1, 2, 3, 4, 5].map((id) => ({ id, type: onAirType.OnMic }));
  const given = (count: number) => ({ id: 0, count });
  const receivers = { 1: given(300), 2: given(0), 3: given(300), 4: given(100), 9: given(999) };
  const places = seats.map(({ id }) => giftPlace(id, seats, receivers));
  // Seats 1 and 3 tie at 300 and keep their order; 9 has no seat, so its 999 moves nobody down.
  expect(places).toEqual([0, undefined, 1, 2, undefined]);
});
