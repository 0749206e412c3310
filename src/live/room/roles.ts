import { quietly } from '@/core/quietly';
import { CallEngine } from '@/media/calling/CallEngine';
import type { LiveRoom } from './Room';

/** The roles of the voice service: speakers and listeners. */
export const RadioClientRole = { Host: 1, Audience: 2 } as const;
type Role = (typeof RadioClientRole)[keyof typeof RadioClientRole];

const AGAIN_MS = 5_000;
/** The voice service warns half a minute before a token expires. */
const ATTEMPTS = 6;

const engine = () => CallEngine.sharedInstance();

/** The role that the member has in the channel of each room. */
const roles = new WeakMap<LiveRoom, number>();
const roleIn = (room: LiveRoom) =>
  roles.get(room) ?? (room.isHost ? RadioClientRole.Host : RadioClientRole.Audience);

async function takeRole(room: LiveRoom, role: number): Promise<void> {
  if (!room.isOpen || role === roleIn(room)) return;
  await engine().switchClientRole(role);
  roles.set(room, role);
}

/**
 * Turns the member into a speaker or a listener. Where rooms use tokens, speaking needs a new one, which says the
 * role that the service allows. Resolves with whether the member has the role.
 */
export async function changeClientRole(room: LiveRoom, wanted: Role): Promise<boolean> {
  const { roomHistoryId = '', usesTokens } = room.about.get();
  const mustAsk = usesTokens && wanted === RadioClientRole.Host;
  const role = mustAsk ? ((await engine().renewToken(roomHistoryId)) ?? wanted) : wanted;
  await takeRole(room, role);
  return roleIn(room) === wanted;
}

/**
 * Renews the voice token before it expires, which would end the sound. The new one may silence a guest, but whoever only
 * listens does not begin to speak by it.
 */
export function keepToken(room: LiveRoom): void {
  async function renew(attemptsLeft: number): Promise<void> {
    try {
      const role = await engine().renewToken(room.about.get().roomHistoryId ?? '');
      if (role && (room.isHost || role === RadioClientRole.Audience)) await takeRole(room, role);
    } catch {
      if (attemptsLeft > 0) room.after(AGAIN_MS, () => quietly(() => renew(attemptsLeft - 1)));
    }
  }
  room.hear({ AgoraTokenPrivilegeWillExpire: () => quietly(() => renew(ATTEMPTS)) });
}
