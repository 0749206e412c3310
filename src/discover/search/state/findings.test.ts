/*
 * Drives the searches with fake timers and a spied service that cuts pages from a made-up list of
 * members. The tests mostly judge by the offsets asked for, which show how far a search looked
 * before it stopped.
 */
import { act, renderHook } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import { User } from '@/models/User';
import { findMembers } from './findings';

jest.useFakeTimers();

const search = jest.spyOn(ApiClient.sharedInstance(), 'fetchSearchUser');
/** A service with so many members of one name. Every 20th is a man, and all are 30 years old. */
function serve(count: number) {
  const members = Array.from({ length: count }, (_, id) =>
    Object.assign(new User(), { id, gender: id % 20 === 0, age: 30 }),
  );
  search.mockImplementation(async ({ limit = 0, offset = 0 }) =>
    members.slice(offset, offset + limit),
  );
}
/**
 * Reading the offsets also empties the record of calls, so each reading covers only the requests
 * since the last one.
 */
const offsets = () => search.mock.calls.splice(0).map(([{ offset }]) => offset);
const ids = ({ get }: ReturnType<typeof findMembers>) => get().rows.map(({ id }) => id);
/**
 * Longer than the 250 ms pause before a search, and the async form lets the awaited pages settle
 * too.
 */
const typed = () => jest.advanceTimersByTimeAsync(300);

it('asks for a word only when nobody has typed on', async () => {
  serve(3);
  const [half, whole] = [findMembers('al'), findMembers('alex')];
  half.start();
  half.leave();
  whole.start();
  await typed();
  expect(search.mock.calls.map(([{ keyword }]) => keyword)).toEqual(['alex']);
  expect(ids(whole)).toEqual([0, 1, 2]);
  offsets();
});

it('asks on until a screen is full of those who fit, and goes on from there', async () => {
  serve(420);
  const men = findMembers('a', { gender: true });
  men.start();
  await typed();
  // Men have the ids 0, 20, 40 and so on. The fifteenth is 280, which lies in the page from 250,
  // so six pages are needed.
  expect(offsets()).toEqual([0, 50, 100, 150, 200, 250]);
  expect(ids(men)).toHaveLength(15);
  await men.more();
  // The page from 400 holds only 20 members, fewer than 50, and that marks the end.
  expect(offsets()).toEqual([300, 350, 400]);
  expect(ids(men).at(-1)).toBe(400);
  expect(men.get().isAtEnd).toBe(true);
});

it('says when it has looked through enough, and does not go on by itself', async () => {
  serve(5000);
  const old = findMembers('a', { age: 90 });
  const { result } = renderHook(old.useHasGivenUp);
  old.start();
  await act(typed);
  // Nobody is 90, so the search stops after 500 members, which is ten pages of 50.
  expect(offsets()).toHaveLength(10);
  await old.more();
  expect(offsets()).toEqual([]);
  expect([old.get().isAtEnd, result.current]).toEqual([true, true]);
});

it('ends at once a search that finds nobody, when the member turns away', async () => {
  serve(5000);
  const old = findMembers('a', { age: 90 });
  // Leaves while the first page is under way; that page is full, so only the leaving can stop the
  // loop.
  search.mockImplementationOnce(async () => {
    old.leave();
    return Array.from({ length: 50 }, (_, id) => Object.assign(new User(), { id }));
  });
  old.start();
  await typed();
  expect(offsets()).toEqual([0]);
});
