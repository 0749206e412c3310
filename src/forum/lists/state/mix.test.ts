/*
 * Checks how `mix` places additions among posts, for each table row with a count of posts and the
 * options. The helpers build rows whose keys count from 1, and `added` reduces the result to short
 * texts, so each expectation names an addition and the key of the post right after it. Each case
 * is then mixed a second time and finally emptied.
 */
import type { User } from '@/models/User';
import type { ForumRow } from './ForumRow';
import { type Between, mix } from './mix';

const posts = (count: number): ForumRow[] =>
  Array.from({ length: count }, (_, i) => ({
    kind: 'post',
    key: String(i + 1),
    post: { id: i + 1 },
  }));
const lives = (count: number): ForumRow[] =>
  Array.from({ length: count }, (_, i) => ({ kind: 'wave', key: `W${i + 1}`, live: { id: i } }));
const hosts = (text: string) => [...text].map((id) => ({ id }) as unknown as User);

const nameOf = (row: ForumRow) =>
  row.kind === 'hosts' ? `(${row.hosts.map(({ id }) => id).join('')})` : row.key;
/** The rows between the posts, each with the post that follows. */
const added = (rows: readonly ForumRow[]) =>
  rows.flatMap((row, i) => {
    // An addition is not a post itself, so the search from its own place finds the post below it,
    // past other additions.
    const next = rows.slice(i).find(({ kind }) => kind === 'post');
    return row.kind === 'post' ? [] : [`${nameOf(row)} ${next?.key}`];
  });

const event: ForumRow = { kind: 'event', key: 'event' };
/**
 * With two or more posts listed, id 2 is a duplicate and drops out; 92 drops out for want of a
 * user.
 */
const recommended = [{ id: 2, user: {} }, { id: 91, user: {} }, { id: 92 }];

// Lives skip the first post of a page: W5 stands at count 49 + 2 - 1 = 50, before post 53. Hosts
// go by place instead, so the pair IJ, due at 50 where the second page starts, is left out and KL
// follows at 61.
it.each<[string, number, Between, string[]]>([
  [
    'lives, over the end of a page',
    100,
    { lives: lives(5) },
    'W1 12,W2 22,W3 32,W4 42,W5 53'.split(','),
  ],
  ['no more lives than there are', 50, { lives: lives(2) }, ['W1 12', 'W2 22']],
  ['hosts in pairs', 50, { hosts: hosts('ABCD') }, ['(AB) 11', '(CD) 21', '() 31', '() 41']],
  [
    'the pairs of the second page',
    70,
    { hosts: hosts('ABCDEFGHIJKLMN') },
    ['(AB) 11', '(CD) 21', '(EF) 31', '(GH) 41', '(KL) 61'],
  ],
  ['ads behind the hosts', 12, { hosts: hosts('AB'), hasAds: true }, ['(AB) 11', 'ad 0 11']],
  ['nothing beside a single post', 1, { lives: lives(3), hosts: hosts('AB'), hasAds: true }, []],
  ['pictures below two posts', 5, { hasPictures: true }, ['pictures 3']],
  [
    'pictures below the cards',
    5,
    { hasPictures: true, top: [event, { ...event, key: 'two' }] },
    ['event 1', 'two 1', 'pictures 1'],
  ],
  ['others beside few posts', 7, { recommended, few: 10 }, ['forumListView_moreRecommend 91']],
  ['no others beside many', 11, { recommended, few: 10, hosts: hosts('AB') }, ['(AB) 11']],
  ['others alone', 0, { recommended, few: 10, top: [event], lives: lives(1) }, []],
  [
    'others with a greeting',
    0,
    { recommended, greeting: 'forumListView_noFollow' },
    ['forumListView_noFollow 2'],
  ],
])('mixes in %s', (_, count, between, expected) => {
  const mixed = mix(posts(count), between);
  expect(added(mixed)).toEqual(expected);
  // Earlier additions are replaced, posts keep their order.
  expect(added(mix(mixed, between))).toEqual(expected);
  // Without options only the original posts remain, so recommended ones must go too.
  expect(mix(mixed, {})).toEqual(posts(count));
  expect(new Set(mixed.map(({ key }) => key)).size).toBe(mixed.length);
});
