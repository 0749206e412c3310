/*
 * Checks the choice of the next screen and of the first tab, by changing a few facts at a time on
 * a member who would otherwise go straight to the main screen.
 */
import { type MemberFacts, nextView } from './nextView';

const tabs = ['match', 'star', 'game', 'message', 'ollive'];
/**
 * The id is the first one that gets no visit to the game tab.
 */
const member: MemberFacts = {
  id: 13_639_120,
  needsProfile: false,
  isStepwise: true,
  hasAnsweredPermissions: true,
  needsPhone: false,
  isInKorea: false,
  tabs,
  defaultTab: 'star',
  wasSentToGame: false,
  prefersLive: false,
};
/**
 * One below the limit, so the game visit is due, and the stored tab 3 shows which of the two wins.
 */
const early = { id: 13_639_119, storedTab: '3' };

it('leads to the next screen', () => {
  expect(nextView('no token')).toEqual({ view: 'chooser' });
  expect(nextView('refused')).toEqual({ view: 'chooser' });
  expect(nextView('maintenance')).toEqual({ view: 'same' });
  expect(nextView({ failure: 'offline' })).toEqual({ view: 'retry', reason: 'offline' });
});

// Rows set several facts at once to pin the order: a hard ban gives way to the profile and the
// permissions, but comes before the phone number.
it.each<[string, Partial<MemberFacts>, object]>([
  ['profile first, also for the banned', { needsProfile: true, ban: 'hard' }, { view: 'profile' }],
  ['then permissions', { hasAnsweredPermissions: false, ban: 'hard' }, { view: 'permissions' }],
  ['nothing for a hard ban', { ban: 'hard', needsPhone: true }, { view: 'same' }],
  ['a word for a soft ban', { ban: 'soft', needsPhone: true }, { view: 'banned' }],
  ['the phone number', { needsPhone: true }, { view: 'phone', withHint: false }],
  ['a hint before it in Korea', { needsPhone: true, isInKorea: true }, { withHint: true }],
  ['the main screen', {}, { view: 'main' }],
])('leads a member to %s', (_, facts, next) => {
  // Compares only the keys that a row names, so `isStepwise` and `tab` go unchecked here.
  expect(nextView({ ...member, ...facts })).toMatchObject(next);
});

// A default of 'gone' gives -1 and a stored '9' gives 9; neither is a place in the list, so both
// fall back to 0.
it.each<[string, Partial<MemberFacts>, number, boolean?]>([
  ['the default tab', {}, 1],
  ['the first tab without a default', { defaultTab: 'gone' }, 0],
  ['the stored tab', { storedTab: '2' }, 2],
  ['the first tab when the stored one has gone', { storedTab: '9' }, 0],
  ['the game tab once for early members', early, 2, true],
  ['the stored tab after that', { ...early, wasSentToGame: true }, 3],
  ['the stored tab without a game tab', { ...early, storedTab: '1', tabs: ['a', 'b'] }, 1],
  ['the live tab for premium members who want it', { ...early, prefersLive: true }, 4, true],
])('opens %s', (_, facts, index, isGameVisit = false) => {
  expect(nextView({ ...member, ...facts })).toEqual({ view: 'main', tab: { index, isGameVisit } });
});
