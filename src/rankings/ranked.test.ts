/*
 * Checks the order and keys of ranked with 30 hosts, whose id equals their place, so the expected
 * lists can be written as plain numbers.
 */
import { ranked } from './ranked';

const hosts = Array.from({ length: 30 }, (_, index) => ({ id: index + 1 }));
const is = (id: number) => (host: { id: number }) => host.id === id;
const places = (rows: ReturnType<typeof ranked>) => rows.map(({ place }) => place);
const upTo = (last: number) => Array.from({ length: last }, (_, index) => index + 1);

it.each([
  ['once, on top', 5, {}, [5, ...upTo(20).filter((place) => place !== 5)]],
  ['on top and at their place', 5, { repeats: true }, [5, ...upTo(20)]],
  ['also from far below', 25, {}, [25, ...upTo(20)]],
  ['nowhere, when they are not in it', 99, {}, upTo(20)],
  ['among all the others', 2, { places: 100 }, [2, 1, ...upTo(30).slice(2)]],
])('shows whom a ranking is about %s', (_, id, rules, expected) => {
  const rows = ranked(hosts, is(id), rules);
  expect(places(rows)).toEqual(expected);
  // A repeated entry appears twice, so its two rows need different keys.
  expect(new Set(rows.map(({ key }) => key)).size).toBe(rows.length);
  // Id 99 matches no host, so the top row is then an ordinary one.
  expect(rows[0]).toMatchObject({
    isFeatured: id < 99,
    ...(id > 1 && id < 99 && { ahead: { id: id - 1 } }),
  });
});
