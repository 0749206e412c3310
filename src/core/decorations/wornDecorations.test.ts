/*
 * Checks that only decorations both owned and chosen are worn, and what remains without a choice.
 */
import { wornDecorations } from './wornDecorations';

it('wears what is owned and chosen, honor badges first', () => {
  const owned = {
    honor_badge: [{ id: 3, url: 'honor' }],
    user_badge: [
      { id: 1, url: 'one' },
      { id: 2, url: 'two' },
    ],
    user_message_background: [{ id: 9, url: '', color: 'gold' }],
    user_join: [{ id: 4, url: 'confetti' }],
  };
  expect(wornDecorations(owned, {})).toEqual({
    border: {},
    join_effect_animation: {},
    user_badges: [],
  });
  // '2' matches the id 2, while badge 77 and join effect 5 are not owned and drop out.
  expect(
    wornDecorations(owned, {
      user_badge: ['2', 3, 77],
      user_message_background: '9',
      user_join: 5,
    }),
  ).toMatchObject({ user_badges: ['honor', 'two'], background: 'gold', join_effect: undefined });
});
