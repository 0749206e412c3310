/*
 * Checks what nextPlan offers for various memberships and settings, from the choice of three down
 * to nothing.
 */
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import { nextPlan } from './plans';

/**
 * These fields alone lead to 'choice'; those of each case are assigned over them.
 */
const all = { enableSpeedUp: true, tabs: ['match', 'star'] };

it.each([
  ['without a membership, choose', 'choice', {}],
  ['who are offered no free days, see the large one', 'premium', { hideFreeTrial: true }],
  ['who buy single days, see the large one', 'premium', { enableLitePremium: true }],
  ['without the list of stars, see the large one', 'premium', { tabs: ['match'] }],
  ['with a small one, see the large one', 'premium', { membership: { is_match_premium: true } }],
  [
    'with the large one, see the one above',
    'premium_aurix',
    { membership: { is_premium: true, is_star_premium: true }, hideFreeTrial: true },
  ],
  ['with the last one, see none', undefined, { membership: { is_premium_aurix: true } }],
])('members %s', (_, next, fields) => {
  // nextPlan asks UserTabs about the star tab without passing the member, so the session has to
  // hold the same one.
  session.user = Object.assign(new User(), all, fields);
  expect(nextPlan(session.user)).toBe(next);
});
