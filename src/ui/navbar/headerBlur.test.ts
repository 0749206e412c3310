/*
 * Checks the blur radius with one table, whose rows hold a name, the room, the viewing member and
 * the expected number. The 7 and the 2 are the radii outside iOS, so the tests need `isIOS` to be
 * false.
 */
import { User } from '@/models/User';
import { headerBlur } from './headerBlur';

const member = (fields: Partial<User>) => Object.assign(new User(), fields);
const partner = member({});
const host = member({ isAngel: true });
const free = member({});
const blurring = member({ enableStarRecordBlur: true });
/**
 * Has the switch on like `blurring`, so only the star membership turns 2 into 0 in a star room.
 * Without `is_premium` the other room stays at 2.
 */
const star = member({ enableStarRecordBlur: true, membership: { is_star_premium: true } });
const premium = member({ membership: { is_premium: true } });

it.each([
  ['locked random text', { user: partner, isRandomTextRoom: true, isRoomLocked: true }, premium, 7],
  ['unlocked random text', { user: partner, isRandomTextRoom: true }, free, 0],
  ['star room', { user: partner, isStar: true }, blurring, 2],
  ['star room without the switch', { user: partner, isStar: true }, free, 0],
  ['star room of a star member', { user: partner, isStar: true }, star, 0],
  ['other room', { user: partner }, star, 2],
  ['other room of a premium member', { user: partner }, premium, 0],
  ['room with a host', { user: host }, free, 0],
])('blurs the partner in a %s', (_, room, me, blur) => {
  expect(headerBlur(room, me)).toBe(blur);
});
