/*
 * Checks someOf by counts alone, since it shuffles and the members it picks differ from run to
 * run.
 */
import type { User } from '@/models/User';
import { someOf } from './pharmacies';

/**
 * Only the id is filled in, the one field that someOf reads.
 */
const members = (...ids: number[]) => ids.map((id) => ({ id })) as User[];

it.each([
  ['all of a few, each once', members(1, 2, 1, 3), 3],
  ['five of many', members(1, 2, 3, 4, 5, 6, 7), 5],
  ['nobody where nobody is', [], 0],
])('names %s', (_, nearby, count) => {
  const ids = someOf(nearby).map(({ id }) => id);
  // Comparing the length and the number of distinct ids with the same count shows both that enough
  // came back and that nobody came twice.
  expect([ids.length, new Set(ids).size]).toEqual([count, count]);
});
