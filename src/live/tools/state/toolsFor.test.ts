/*
 * Checks which tools a member is offered, in which order, and which of them rest during a contest.
 * Rows start from a shared guest or host and change just the fields they are about.
 */
import { type Standing, toolsFor } from './toolsFor';

/**
 * The further rights are on although the member is no host. Taken alone, this standing gives
 * 'decorations share', so the rights by themselves don't open the host's tools.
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
/**
 * Both flags belong together here: `isOnVideo` brings the camera tools, and `hasVideo` takes the
 * seats away.
 */
const seen = { hasVideo: true, isOnVideo: true };

it.each<[string, Standing, string]>([
  ['a host', host, 'pk seats barred store earMonitor decorations picture share'],
  [
    'a host who is seen',
    { ...host, ...seen },
    'faceFilter camera pk barred store earMonitor decorations picture share',
  ],
  [
    'a host who is seen as they are',
    { ...host, ...seen, hasFaceFilter: false },
    'camera pk barred store earMonitor decorations picture share',
  ],
  [
    'a host who competes',
    { ...host, isOnPK: true },
    '(pk) (seats) barred store earMonitor decorations picture share',
  ],
  [
    'an amateur',
    { ...host, isAmateur: true },
    'pk seats barred earMonitor decorations picture share',
  ],
  [
    'an administrator in their own room',
    { ...host, isAmateur: true, isAdmin: true, maySendPictures: false },
    'pk seats barred store earMonitor decorations picture share',
  ],
  [
    'a host whose room is still being opened',
    { ...host, isOpen: false, hasLink: false },
    'barred store earMonitor decorations picture',
  ],
  [
    'a host without further rights',
    { ...host, mayCompete: false, mayOpenSeats: false, maySendPictures: false },
    'barred store earMonitor decorations share',
  ],
  [
    "an administrator in somebody else's room",
    { ...guest, isAdmin: true },
    'store decorations picture share',
  ],
])('offers %s what they may do', (_, member, tools) => {
  // Joins the names into one string, so that a single comparison covers presence, order and rest:
  // a resting 'pk' becomes '(pk)'.
  const names = toolsFor(member).map(({ tool, isOff }) => (isOff ? `(${tool})` : tool));
  expect(names.join(' ')).toBe(tools);
});
