/*
 * Checks how a page from the server is merged into the entries already held. A short notation
 * keeps each case on one row: `entry` parses it, `told` writes the result back, and the two
 * strings are compared. The case of the first page stands apart, because there the time of an
 * entry matters, which the notation cannot set for an entry without an id.
 */
import type { ChatMessage } from './ChatMessage';
import { type Messages, renewed } from './messages';

/**
 * "7 hi" is an entry with the server's id 7, "hi" one whose id is not known yet, "me hi" one of the member's own; "me hi
 * @k" has the key k, and "…" says that no answer has come for it. "hi#2" is another "hi".
 */
function entry(words: string): ChatMessage {
  const [, id, me, text = '', key, isUnsent] =
    /^(?:(\d+) )?(me )?(.*?)(?:#2)?(?: @(\w+))?( …)?$/.exec(words) ?? [];
  return {
    _id: key ?? (id ? `server-${id}` : `here-${words}`),
    id: id && Number(id),
    key,
    kind: 'message',
    text,
    user: { _id: me ? 1 : 2 },
    createdAt: new Date(Number(id)),
    sending: isUnsent ? 'pending' : undefined,
  };
}
/**
 * The filter lets an empty string stand for an empty list, as splitting it gives one empty item.
 */
const entries = (list: string): Messages => list.split(', ').filter(Boolean).map(entry);
const told = ({ id, user, text, sending }: ChatMessage) =>
  [id, user._id === 1 && 'me', text, sending && '…'].filter(Boolean).join(' ');

/** All lists begin with the newest entry. */
it.each<[what: string, before: string, now: string, page: string, joined: string]>([
  ['keeps what the page does not have yet', '1 a', 'b, 1 a', '1 a', 'b, 1 a'],
  ['shows it once when the page has it', '1 a', 'b, 1 a', '2 b, 1 a', '2 b, 1 a'],
  ['adds what was missed', 'd, 1 a', 'd, 1 a', '4 d, 3 c, 2 b, 1 a', '4 d, 3 c, 2 b, 1 a'],
  ['takes two equal texts for two', 'ok, 1 a', 'ok#2, ok, 1 a', '2 ok, 1 a', 'ok, 2 ok, 1 a'],
  ['believes the server about older news', 'bad, 1 a', 'bad, 1 a', '2 ***, 1 a', '2 ***, 1 a'],
  [
    'takes the server’s order',
    'b, me c, 1 a',
    'b, me c, 1 a',
    '3 me c, 2 b, 1 a',
    '3 me c, 2 b, 1 a',
  ],
  [
    'keeps what is not sent after the rest',
    'me b …, 1 a',
    'me b …, 1 a',
    '2 c, 1 a',
    'me b …, 2 c, 1 a',
  ],
  [
    'finds what has arrived without an answer',
    'me b @k …, 1 a',
    'me b @k …, 1 a',
    '2 me b @k, 1 a',
    '2 me b, 1 a',
  ],
  [
    'takes an equal one from another phone for another, before the answer',
    'me ok @k …, 1 a',
    'me ok @k …, 1 a',
    '2 me ok @t, 1 a',
    'me ok …, 2 me ok, 1 a',
  ],
  ['and after it', '1 a', 'me ok @k, 1 a', '2 me ok @t, 1 a', 'me ok, 2 me ok, 1 a'],
  ['does without keys where the server names none', '', 'me ok @k', '2 me ok', '2 me ok'],
  ['knows who has written', 'ok, 1 a', 'me ok, ok, 1 a', '2 ok, 1 a', 'me ok, 2 ok, 1 a'],
  [
    'keeps older pages that it joins',
    '3 c, 2 b, 1 a',
    '3 c, 2 b, 1 a',
    '4 d, 3 c',
    '4 d, 3 c, 2 b, 1 a',
  ],
  ['leaves no gap', '2 b, 1 a', 'me x …, 2 b, 1 a', '9 i, 8 h', 'me x …, 9 i, 8 h'],
  ['does without a page', 'me a …', 'b, me a …', '', 'b, me a …'],
])('%s', (_, before, now, page, joined) => {
  // `before` and `now` are parsed separately, so equal entries are different objects and can only
  // be recognised by `_id`.
  const result = renewed({ before: entries(before), now: entries(now) }, entries(page));
  expect(result.map(told).join(', ')).toBe(joined);
  // A merged entry keeps the `_id` it had here, and no second entry may carry the same one.
  expect(new Set(result.map(({ _id }) => _id)).size).toBe(result.length);
});

it('knows a greeting of today from that of last week before anything has come', () => {
  const today = { ...entry('hi'), createdAt: new Date(9) };
  const page = entries('3 hi');
  // The texts are equal, but the times 9 and 3 differ, so both entries stay.
  const joined = renewed({ before: [], now: [today], isFirst: true }, page);
  expect(joined).toEqual([today, ...page]);
  // Now the entry with the time 9 matches and takes over today's `_id`. The search begins with the
  // oldest, so without the time "3 hi" would be taken.
  const again = renewed({ before: [], now: [today], isFirst: true }, entries('9 hi, 3 hi'));
  expect(again.map(({ id, _id }) => [id, _id])).toEqual([
    [9, today._id],
    [3, 'server-3'],
  ]);
});
