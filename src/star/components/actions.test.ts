/*
 * Checks the two pure functions behind a row's buttons: which actions are offered, and how the
 * call button looks. Each case gives the fields of the viewer, those of the member and the
 * expected result, so a new rule needs just another row.
 */
import { User } from '@/models/User';
import { actionsOf } from './actionsOf';
import { callLook } from './callLook';

const user = (fields: object) => Object.assign(new User(), fields);
const premium = { membership: { is_premium: true } };
const star = { membership: { is_star_premium: true } };

// Order matters in actionsOf, and these cases hold it in place: a game wins although the member
// can be called. The ids 5 and '5' show that a number and a string count as the same person.
it.each<[string, object, object, string]>([
  ['a host', { isAngel: true }, {}, 'call message'],
  ['who waves from the list', { enableStarListLikeCTA: true }, { canCall: true }, 'hello'],
  ['another member', {}, { canCall: true }, 'call greet'],
  ['whoever has waved already', {}, { canCall: true, liked: true }, 'call profile'],
  ['somebody who sees themselves', { id: 5 }, { id: '5' }, 'profile'],
  ['who looks at a host', {}, { canCall: true, isAngel: true }, 'call unlock'],
  ['a paying member who looks at a host', premium, { canCall: true, isAngel: true }, 'profile'],
  ['who looks at a player', {}, { gameConfig: {}, canCall: true }, 'game'],
])('offers %s what they may do', (_, me, member, actions) => {
  // The ids 1 and 2 come before the case's own fields, so the two are different people unless a
  // case overrides them.
  expect(actionsOf(user({ id: 1, ...me }), user({ id: 2, ...member })).join(' ')).toBe(actions);
});

it.each<[string, object, object, object]>([
  ['free', {}, { isFree: true }, { isFree: true }],
  ['free, but not for who has paid', star, { isFree: true }, {}],
  ['busy', {}, { busy: true, isFree: true }, { isOff: true, isBusy: true }],
  ['a host', star, { isAngel: true, angelPricePerMin: 20 }, {}],
  [
    'a host who is busy',
    star,
    { isAngel: true, angelPricePerMin: 20, busy: true },
    { isOff: true, isBusy: true, price: 20 },
  ],
  ['out of reach', star, { callable: false, busy: true }, { isOff: true }],
  // Without the plan a press opens the offer.
  ['out of reach without a plan', {}, { callable: false }, {}],
])('shows whether a member can be called who is %s', (_, me, member, look) => {
  // Cases list just what differs from this look. A host's price of 20 is expected when they are
  // busy and the viewer has the plan; in the case of an idle host, a price in the result would
  // fail the test.
  const usual = { isOff: false, isBusy: false, isFree: false };
  expect(callLook(user(me), user(member))).toEqual({ ...usual, ...look });
});
