/*
 * Follows five entries through three lanes: a landed entry's place goes to the head of the queue,
 * the others keep theirs, and a lane without a successor holds undefined.
 */
import { emptyLanes, join, land } from './lanes';

it('lets three fly at once, and gives a free lane to the one waiting longest', () => {
  const lanes = ['a', 'b', 'c', 'd', 'e'].reduce(join<string>, emptyLanes(3));
  expect(lanes).toEqual({ flying: ['a', 'b', 'c'], waiting: ['d', 'e'] });
  const next = land(lanes, 'b');
  expect(next).toEqual({ flying: ['a', 'd', 'c'], waiting: ['e'] });
  expect(land(land(next, 'a'), 'c')).toEqual({ flying: ['e', 'd', undefined], waiting: [] });
});
