/*
 * Checks which controls a member gets and which remain where the row is short. Cases name only
 * what differs from guest, a listener without a seat who may talk. The first table compares two
 * standings, the second looks for some controls and the absence of others, and the third expects
 * the complete row in order.
 */
import { arrange, type Control, controlsFor, type Standing } from './controlsFor';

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
  isBullet: false,
  hasBullets: true,
  hasLink: true,
  hasGames: false,
};
const seated = { isOnMic: true };
const host = { isHost: true, ...seated };

/** The controls that appear and disappear with a change of standing. */
function changes(before: Partial<Standing>, after: Partial<Standing>) {
  // Both standings start from guest, so a case shows the effect of its changed fields alone; a
  // control in both lists cancels out.
  const [old, now] = [before, after].map((standing) => controlsFor({ ...guest, ...standing }));
  const beyond = (some: Control[] = [], others: Control[] = []) =>
    some.filter((control) => !others.includes(control)).join(' ');
  return { brings: beyond(now, old), takes: beyond(old, now) };
}

it.each<[string, Partial<Standing>, Partial<Standing>, brings: string, takes: string]>([
  ['a room without seats', {}, { onAirFeature: false }, '', 'hand'],
  ['who may not talk', {}, { mayTalk: false }, '', 'hand'],
  ['whom the host has barred', {}, { isBarred: true }, '', 'hand'],
  ['before there is a link', {}, { hasLink: false }, '', 'share'],
  ['without flying comments', {}, { hasBullets: false }, '', 'bullet'],
  ['who may play', {}, { hasGames: true }, 'game', ''],
  ['who watches', {}, { hasVideo: true }, 'lock', ''],
  ['a host alone', host, { ...host, onAirFeature: false }, '', 'emoji'],
])('fits the controls: %s', (_, before, after, brings, takes) => {
  expect(changes(before, after)).toEqual({ brings, takes });
});

it.each<[string, Partial<Standing>, has: string, lacks: string]>([
  ['a guest on a seat', seated, 'mute message emoji gift', 'field bullet hand music'],
  ['an administrator', { isAdmin: true }, 'field settings gift', 'share mute'],
  ['the host', host, 'mute music message settings emoji', 'field bullet share gift'],
])('gives %s what belongs to them', (_, standing, has, lacks) => {
  const controls: string[] = controlsFor({ ...guest, ...standing });
  // arrayContaining allows further controls, so the unwanted ones need their own check.
  expect(controls).toEqual(expect.arrayContaining(has.split(' ')));
  expect(controls.filter((control) => lacks.split(' ').includes(control))).toEqual([]);
});

it.each<[string, Partial<Standing>, string]>([
  ['a guest who writes', { isTyping: true }, 'field bullet send'],
  ['a guest who lets words fly', { isBullet: true }, 'field bullet send'],
  ['a guest on a seat who writes', { ...seated, isTyping: true }, 'field bullet send'],
  ['a guest who only watches', { hasVideo: true, isOnlyVideo: true }, 'lock'],
  ['the host who writes', { ...host, isTyping: true }, 'field send'],
])('leaves %s nothing that would be in the way', (_, standing, controls) => {
  // The joined text also fails on an extra control or another order.
  expect(controlsFor({ ...guest, ...standing }).join(' ')).toBe(controls);
});

it('keeps what matters most where the row is short, in its order', () => {
  const buttons = ['viewers', 'hand', 'share', 'gift'] as const;
  expect(arrange(buttons, 4)).toEqual({ shown: buttons, more: [] });
  // Four buttons don't fit, so one of the three places goes to the menu and two buttons are kept
  // by rank: gift 2 and hand 3, before viewers 6 and share 7. They come out in the order of the
  // row, not of their rank.
  expect(arrange(buttons, 3)).toEqual({ shown: ['hand', 'gift'], more: ['viewers', 'share'] });
});
