/*
 * Checks which tools toolsFor offers to members in different positions, and which of them are
 * disabled. Each case changes a few conditions of the guest or host below, then names tools that
 * must and must not appear; a tool in neither list goes unchecked.
 */
import { type Standing, toolsFor } from './toolsFor';

/**
 * As it stands, this member gets just decorations and share, since the other rules ask for a host,
 * an administrator or a camera that is on.
 */
const guest: Standing = {
  isHost: false,
  isAdmin: false,
  isAmateur: false,
  isOpen: true,
  isOnVideo: false,
  hearsSelf: true,
  hasFaceFilter: true,
  hasVideo: false,
  mayCompete: true,
  isOnPK: false,
  mayOpenSeats: true,
  maySendPictures: true,
  hasLink: true,
};
const host = { ...guest, isHost: true };
const seen = { hasVideo: true, isOnVideo: true };

it.each<[string, Standing, has: string, lacks: string]>([
  ['a host', host, 'pk seats barred store earMonitor picture share', 'faceFilter camera'],
  ['a host who is seen', { ...host, ...seen }, 'faceFilter camera pk', 'seats'],
  [
    'a host who is seen as they are',
    { ...host, ...seen, hasFaceFilter: false },
    'camera',
    'faceFilter',
  ],
  ['a host who competes', { ...host, isOnPK: true }, '(pk) (seats) barred', 'pk seats'],
  ['an amateur', { ...host, isAmateur: true }, 'pk barred', 'store'],
  [
    'an administrator in their own room',
    { ...host, isAmateur: true, isAdmin: true, maySendPictures: false },
    'store picture',
    '',
  ],
  [
    'a host whose room is still being opened',
    { ...host, isOpen: false, hasLink: false },
    'barred picture',
    'pk seats share',
  ],
  [
    'a host without further rights',
    { ...host, mayCompete: false, mayOpenSeats: false, maySendPictures: false },
    'barred',
    'pk seats picture',
  ],
  [
    "an administrator in somebody else's room",
    { ...guest, isAdmin: true },
    'store picture',
    'pk seats barred earMonitor',
  ],
])('offers %s what they may do', (_, member, has, lacks) => {
  // A disabled tool is put in brackets, so the competing host has "(pk)" and lacks "pk".
  const names = toolsFor(member).map(({ tool, isOff }) => (isOff ? `(${tool})` : tool));
  expect(names).toEqual(expect.arrayContaining(has.split(' ')));
  expect(names.filter((name) => lacks.split(' ').includes(name))).toEqual([]);
});
