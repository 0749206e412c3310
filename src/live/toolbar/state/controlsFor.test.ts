import { arrange, controlsFor, type Standing } from './controlsFor';

const guest: Standing = {
  isHost: false,
  isAdmin: false,
  isOnMic: false,
  onAirFeature: true,
  mayTalk: true,
  isBarred: false,
  hasVideo: false,
  isOnlyVideo: false,
  isTyping: false,
  hasText: false,
  isBullet: false,
  hasBullets: true,
  hasLink: true,
  hasGames: false,
};
const seated = { isOnMic: true };
const host = { isHost: true, ...seated };

it.each<[string, Partial<Standing>, string]>([
  ['a guest', {}, 'field bullet viewers hand share gift'],
  ['a guest in a room without seats', { onAirFeature: false }, 'field bullet viewers share gift'],
  ['a guest who may not talk', { mayTalk: false }, 'field bullet viewers share gift'],
  ['a guest whom the host has barred', { isBarred: true }, 'field bullet viewers share gift'],
  ['a guest before there is a link', { hasLink: false }, 'field bullet viewers hand gift'],
  ['a guest without flying comments', { hasBullets: false }, 'field viewers hand share gift'],
  ['a guest who may play', { hasGames: true }, 'field bullet viewers hand share game gift'],
  ['a guest who writes', { isTyping: true }, 'field bullet send'],
  ['a guest who lets words fly', { isBullet: true }, 'field bullet send'],
  ['a guest who watches', { hasVideo: true }, 'lock field bullet viewers hand share gift'],
  ['a guest who only watches', { hasVideo: true, isOnlyVideo: true }, 'lock'],
  ['a guest on a seat', seated, 'mute message emoji viewers share gift'],
  ['a guest on a seat who writes', { ...seated, isTyping: true }, 'field bullet send'],
  ['an administrator', { isAdmin: true }, 'field bullet settings viewers hand gift'],
  ['the host', host, 'mute music message settings emoji viewers'],
  ['the host alone', { ...host, onAirFeature: false }, 'mute music message settings viewers'],
  ['the host who writes', { ...host, isTyping: true }, 'field send'],
  // The microphone can be closed again at once.
  ['the host who has written something', { ...host, hasText: true }, 'mute music field send'],
])('offers %s what they can do', (_, standing, controls) => {
  expect(controlsFor({ ...guest, ...standing }).join(' ')).toBe(controls);
});

it('keeps what matters most where the row is short, in its order', () => {
  const buttons = ['viewers', 'hand', 'share', 'gift'] as const;
  expect(arrange(buttons, 4)).toEqual({ shown: buttons, more: [] });
  expect(arrange(buttons, 3)).toEqual({ shown: ['hand', 'gift'], more: ['viewers', 'share'] });
});
