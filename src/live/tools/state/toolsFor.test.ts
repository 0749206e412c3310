import { type Standing, toolsFor } from './toolsFor';

const guest: Standing = {
  isHost: false,
  isAdmin: false,
  isAmateur: false,
  isOpen: true,
  mayOpenSeats: true,
  maySendPictures: true,
  hasLink: true,
};
const host = { ...guest, isHost: true };

it.each<[string, Standing, string]>([
  ['a host', host, 'seats barred store earMonitor decorations picture share'],
  ['an amateur', { ...host, isAmateur: true }, 'seats barred earMonitor decorations picture share'],
  [
    'an administrator in their own room',
    { ...host, isAmateur: true, isAdmin: true, maySendPictures: false },
    'seats barred store earMonitor decorations picture share',
  ],
  [
    'a host whose room is still being opened',
    { ...host, isOpen: false, hasLink: false },
    'barred store earMonitor decorations picture',
  ],
  [
    'a host without further rights',
    { ...host, mayOpenSeats: false, maySendPictures: false },
    'barred store earMonitor decorations share',
  ],
  [
    "an administrator in somebody else's room",
    { ...guest, isAdmin: true },
    'store decorations picture share',
  ],
])('offers %s what they may do', (_, member, tools) => {
  expect(toolsFor(member).join(' ')).toBe(tools);
});
