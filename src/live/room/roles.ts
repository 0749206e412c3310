import { quietly } from '@/core/quietly';
import { CallEngine } from '@/media/calling/CallEngine';
import type { LiveRoom } from './Room';

/** As the voice service counts them: whoever speaks, and whoever only listens. */
export const RadioClientRole = { Host: 1, Audience: 2 } as const;
type Role = (typeof RadioClientRole)[keyof typeof RadioClientRole];

const AGAIN_MS = 5_000;
/** The warning comes half a minute before the sound would end. */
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
 * Speaks or listens from now on. Where the service gives tokens, only its word lets a member speak; whoever wants to
 * listen asks nobody. Answers whether the member has the role.
 */
export async function changeClientRole(room: LiveRoom, wanted: Role): Promise<boolean> {
  const { roomHistoryId = '', usesTokens } = room.about.get();
  const mustAsk = usesTokens && wanted === RadioClientRole.Host;
  const role = mustAsk ? ((await engine().renewToken(roomHistoryId)) ?? wanted) : wanted;
  await takeRole(room, role);
  return roleIn(room) === wanted;
}

/** The room's sound would end with its token. */
export function keepToken(room: LiveRoom): void {
  async function renew(attemptsLeft: number): Promise<void> {
    try {
      const role = await engine().renewToken(room.about.get().roomHistoryId ?? '');
      if (role !== undefined) await takeRole(room, role);
    } catch {
      if (attemptsLeft > 0) room.after(AGAIN_MS, () => quietly(() => renew(attemptsLeft - 1)));
    }
  }
  room.hear({ AgoraTokenPrivilegeWillExpire: () => quietly(() => renew(ATTEMPTS)) });
}
