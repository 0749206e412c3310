/*
 * Checks by table how message text is split into plain and linked parts, and which input area a
 * room offers to whom. Each row becomes one test, named after its first values. The members
 * between the tables are shared by the rows, so a row that needs another field spreads a copy.
 */
import type { User } from '@/models/User';
import { StarLikeStatus } from '../starLike';
import { type InputArea, inputArea } from './inputArea';
import { linkParts } from './linkParts';

// Markup that does not become a link stays in the text character for character. The https row
// gives three parts, and its `onclick` is dropped.
it.each([
  ['hi', [{ text: 'hi' }]],
  ['<b>hi</b>', [{ text: '<b>hi</b>' }]],
  [
    'see <a href="https://orlem.example/x" onclick="steal()">here</a>!',
    [{ text: 'see ' }, { text: 'here', href: 'https://orlem.example/x' }, { text: '!' }],
  ],
  ['<a href="javascript:steal()">here</a>', [{ text: '<a href="javascript:steal()">here</a>' }]],
])('reads %s', (text, parts) => {
  // `toEqual` ignores undefined fields, so a plain part may also carry `href: undefined`.
  expect(linkParts(text)).toEqual(parts);
});

const man = { gender: true } as User;
const premiumMan = { gender: true, membership: { is_premium: true } } as User;
const woman = { gender: false } as User;
/**
 * Differs from `man` only in `enable_message`, which turns a host's `callHost` into `bar`.
 */
const paying = { gender: true, premiumChatConfig: { enable_message: true } } as User;
const host = { isAngel: true };
/**
 * Even empty it counts as a partner: without it the room is taken as not loaded, and the area is
 * `nothing`.
 */
const other = {};
const { Default, Disabled, LikeEachOtherAndUnlocked } = StarLikeStatus;

// The status is left out of the room's type because it is the optional fourth value; rows without
// it run with `Disabled`.
it.each<
  [InputArea, string, Omit<Parameters<typeof inputArea>[0], 'starLikeStatus'>, StarLikeStatus?]
>([
  ['unlock', 'a man in a locked random room', { me: man, other, isLocked: true }],
  ['bar', 'a woman there', { me: woman, other, isLocked: true }],
  ['bar', 'a clan before it has loaded', { me: man, isClan: true }],
  ['nothing', 'a room before it has loaded', { me: man }],
  ['blocked', 'a room whose partner has gone', { me: man, other, isBlocked: true }],
  ['callHost', 'a host who takes calls only', { me: man, other: host, isStar: true }],
  ['bar', 'a host who takes messages', { me: paying, other: host, isStar: true }],
  ['bar', 'a star, for men who meet the paywall there', { me: man, other, isStar: true }, Default],
  ['call', 'a star before both like each other', { me: premiumMan, other, isStar: true }, Default],
  [
    'hello',
    'the same where likes can be sent',
    { me: { ...premiumMan, starLikeEnabled: true } as User, other, isStar: true },
    Default,
  ],
  ['bar', 'a star afterwards', { me: premiumMan, other, isStar: true }, LikeEachOtherAndUnlocked],
])('offers %s to %s', (area, _, room, starLikeStatus = Disabled) => {
  expect(inputArea({ ...room, starLikeStatus })).toBe(area);
});
