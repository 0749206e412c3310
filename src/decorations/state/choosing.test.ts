/*
 * Checks which choices a row of presses leaves behind and which offers count as worn. The press
 * helper looks up each place in what offersOf returns and merges the outcome of choose into the
 * choices so far, so every press starts from the one before.
 */
import type { ChoiceRecord } from '@/core/decorations/LiveReward';
import { mergeChoices } from '@/core/decorations/mergeChoices';
import { choose, isWorn, offersOf } from './choosing';
import type { Kind } from './kinds';

const item = (id: number) => ({ id, url: `${id}.png` });
const owned = {
  honor_badge: [item(1), item(2)],
  user_badge: [item(3)],
  user_join: [item(4)],
  // Ids are told apart within their own kind only.
  user_join_animation: [item(4), item(5)],
  frames: [item(6)],
};

/** Presses what is offered at these places, one after the other; -1 is the sign for nothing. */
const press = (kind: Kind, chosen: ChoiceRecord, ...places: number[]) =>
  places.reduce(
    (worn, place) => mergeChoices(worn, choose(kind, worn, offersOf(kind, owned)[place])),
    chosen,
  );

// The places follow offersOf: user_badge offers ids 2, 1, 3, so places 0 and 2 give [2, 3];
// user_join offers still 4, moving 4, moving 5, so place 1 replaces the still 4 by the moving one.
// The stored '2' counts as id 2, which is why its first press takes it off and the second puts it
// at the end.
it.each<[string, ChoiceRecord, ChoiceRecord]>([
  ['a frame', press('frames', { tag: 9 }, 0), { tag: 9, frames: 6 }],
  ['no frame', press('frames', { frames: 6 }, -1), { frames: '' }],
  ['a moving effect', press('user_join', { user_join: 4 }, 1), { user_join_animation: 4 }],
  ['a still one again', press('user_join', { user_join: 4 }, 2, 0), { user_join: 4 }],
  [
    'no effect',
    press('user_join', { user_join: 4 }, -1),
    { user_join: '', user_join_animation: '' },
  ],
  ['badges, the newest first', press('user_badge', {}, 0, 2), { user_badge: [2, 3] }],
  ['a badge again', press('user_badge', { user_badge: ['2', 3] }, 0, 0), { user_badge: [3, 2] }],
  [
    'no badge, which has to outlive the database',
    press('user_badge', {}, 0, 0),
    { user_badge: '' },
  ],
])('chooses %s', (_, chosen, expected) => expect(chosen).toEqual(expected));

it('marks what is worn, and nothing of the same number', () => {
  const marked = (chosen: ChoiceRecord) =>
    offersOf('user_join', owned).map((offer) => isWorn('user_join', offer, chosen));
  // A text id matches too, but just under the key where the choice is kept.
  expect(marked({ user_join_animation: '4' })).toEqual([false, true, false]);
  // A chosen id that isn't owned marks nothing.
  expect(marked({ user_join: 77 })).toEqual([false, false, false]);
});
