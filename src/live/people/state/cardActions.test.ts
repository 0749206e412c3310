/*
 * Checks which buttons a member's card offers in each situation, and in which order.
 */
import { cardActions } from './cardActions';

/**
 * Each case overrides only the flags it names; the rest stay false.
 */
const nobody = {
  isOwn: false,
  ofHost: false,
  fromViewers: false,
  isHost: false,
  isAdmin: false,
  isOnAir: false,
};

it.each([
  ['one’s own', { isOwn: true, isHost: true, isAdmin: true, isOnAir: true }, ['profile']],
  ['the host’s', { ofHost: true, isOnAir: true }, ['follow', 'profile']],
  ['a guest’s', {}, ['profile']],
  ['a guest’s from the list', { fromViewers: true }, ['follow', 'profile']],
  ['a guest’s, for the host', { isHost: true, fromViewers: true }, ['bar', 'follow', 'profile']],
  [
    'the host’s, for an administrator',
    { ofHost: true, isAdmin: true, isOnAir: true },
    ['closeRoom', 'removeBackground', 'follow', 'profile'],
  ],
  ['that of a host who has gone', { ofHost: true, isAdmin: true }, ['follow', 'profile']],
])('%s card', (_, situation, actions) => {
  // The comparison includes order, so moving a button in cardActions fails here even when the set
  // is unchanged.
  expect(cardActions({ ...nobody, ...situation })).toEqual(actions);
});
