/*
 * Feeds raw messages through read as the member with id 7, in a room whose host has id 1, and
 * checks what is left to show. The first table is mainly about whom a message is meant for and
 * about mentions, the second about what a guest, the host or an administrator can send. An
 * expected undefined means that the message is dropped. An expected object is matched in part, so
 * {} only asks that something comes through.
 */
import { settings } from '@/core/settings';
import type { RealTimeMessage } from '@/realtime/RealTimeMessage';
import { read } from './receive';

const HOST = 1;
const GUEST = 3;
/**
 * The name holds a space and parentheses, so a mention has to be found as plain text: in a pattern
 * the parentheses would form a group.
 */
const me = { id: 7, name: 'Ann (1)', roomHistoryId: 11, hostId: HOST };
/** By default sent by a guest. */
const said = (message: object) =>
  read({ type: 'message', user: { id: GUEST }, ...message } as RealTimeMessage, me);

it.each<[string, object, object | undefined]>([
  ['the own text, which stands there already', { user: { id: 7 }, text: 'a' }, undefined],
  ['the own text of an earlier visit', { user: { id: 7 }, text: 'a', isRoleback: true }, {}],
  ['the own arrival', { type: 'join', user: { id: 7 } }, { type: 'join' }],
  ['a kind of a later app', { type: 'hologram' }, undefined],
  ['a notice by a member', { type: 'monster_report' }, undefined],
  ['a notice by the service', { type: 'monster_report', fromService: true }, {}],
  [
    'a marquee about this room',
    { type: 'gift_marquee', room_id: 11, fromService: true },
    undefined,
  ],
  ['a call by name', { text: '@Ann (1) hi' }, { mention: '@Ann (1)', text: '  hi' }],
  ['a call of somebody else', { text: '@Anna hi' }, { text: '@Anna hi' }],
])('reads %s', (_, message, expected) => {
  const known = said(message);
  if (expected) expect(known).toMatchObject(expected);
  else expect(known).toBeUndefined();
});

it('cuts the name of somebody who is blocked, but not the own one where both are the same', () => {
  const sent = { type: 'message', user: { id: GUEST }, text: '@Ann (1) hi' } as RealTimeMessage;
  // The same name is blocked under id 5. For a receiver called Bea it is cut and the rest trimmed
  // to "hi"; for one who bears the name, the own mention is found first and withoutBlocked isn't
  // called.
  const blocked = new Map([['5', me.name]]);
  expect(read(sent, { ...me, name: 'Bea', blocked })).toMatchObject({ text: 'hi' });
  expect(read(sent, { ...me, blocked })).toMatchObject({ mention: '@Ann (1)', text: '  hi' });
});

/**
 * Built from the configured origin, so the cases don't depend on a fixed server name.
 */
const picture = `${settings.PICTURE_ORIGINS}/files/7.png`;
const elsewhere = 'https://elsewhere.example/7.png';
const rose = { name: 'rose', coin: 20 };
// The lengths stand right at the limits: a guest fails with 101 characters, while the host passes
// with 2000 and fails with 2001. The administrator has the guest's id 3, so only isAdmin can give
// the right to send a store link.
it.each<[string, sent: object, shown: object | undefined]>([
  ['a line that nobody answers for', { user: { name: 'Host' }, text: 'a' }, undefined],
  ['a text that is none', { text: { a: 1 } }, undefined],
  ['more than the field of a guest takes', { text: 'a'.repeat(101) }, undefined],
  ['as much by the host', { user: { id: HOST }, text: 'a'.repeat(2000) }, {}],
  ['more than that', { user: { id: HOST }, text: 'a'.repeat(2001) }, undefined],
  ['a picture by a guest', { type: 'Picture', message_picture_url: picture }, undefined],
  ['one by the host', { type: 'Picture', user: { id: HOST }, message_picture_url: picture }, {}],
  [
    'one on another server',
    { type: 'Picture', user: { id: HOST }, message_picture_url: elsewhere },
    undefined,
  ],
  ['a link to the store by a guest', { type: 'store_message', text: 'a' }, undefined],
  ['one by an administrator', { type: 'store_message', user: { id: 3, isAdmin: true } }, {}],
  ['a gift', { type: 'gift', gift: rose }, { gift: rose }],
  ['a gift of nothing', { type: 'gift', gift: { name: 'rose', coin: 'many' } }, undefined],
  [
    'a face on another server, and a name that is none',
    { user: { id: GUEST, avatar: elsewhere, name: { a: 1 }, gLevel: 3 }, text: 'a' },
    { user: { id: GUEST, gLevel: 3 } },
  ],
])('shows of %s what the app of its sender can have sent', (_, sent, shown) => {
  const message = said(sent);
  if (shown) expect(message).toMatchObject(shown);
  else expect(message).toBeUndefined();
  // Even a message that comes through must not carry the foreign address in some field, such as
  // the avatar. JSON.stringify gives undefined for a dropped message, hence the empty string.
  expect(JSON.stringify(message) ?? '').not.toContain(elsewhere);
});
