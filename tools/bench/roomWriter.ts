/*
 * Plays the guests of a live room, each with a Firebase app of its own that is signed in at the
 * backend. All of them enter before the first message is due; then they take turns at a fixed
 * pace. Sending is not awaited, so a slow answer does not hold up the next message.
 */
import { initializeApp, setLogLevel } from 'firebase/app';
import { connectAuthEmulator, getAuth, signInWithCustomToken } from 'firebase/auth';
import { child, getDatabase, push, ref, set } from 'firebase/database';
import type { Backend } from '../../backend/server';
import type { Member } from '../../backend/world/Member';
import type { Stream } from '../../backend/world/Streams';

const RATE = 50;
/** One in so many messages tells of a gift. */
const GIVING = 5;

interface Talk {
  /** The part of the room's node that takes them. */
  node: 'messages' | 'messages_v2';
  seconds: number;
  guests?: number;
  /** The text at a place of the talk. */
  text: (place: number) => string;
  /** The gifts, in turn. */
  gifts?: readonly string[];
}

/** Lets guests write 50 messages a second into a live room, as their apps would. Answers how many. */
export async function writeMessages(
  backend: Backend,
  stream: Stream,
  { node, seconds, guests = 1, text, gifts = [] }: Talk,
): Promise<number> {
  const { residents, streams } = backend.world;
  const members = [...residents].filter((member) => !streams.of(member)).slice(0, guests);
  const devices = await Promise.all(members.map((member) => enter(backend, stream, member, node)));
  const begin = Date.now();
  const count = seconds * RATE;
  for (let place = 0; place < count; place += 1) {
    // Reckoned from the beginning and not from the last message, so delays do not add up: place 50
    // is due after 1000 ms. When the loop is behind, the wait is negative and ends at once.
    const due = begin + (place * 1000) / RATE;
    await new Promise((resolve) => setTimeout(resolve, due - Date.now()));
    const device = devices[place % guests];
    // Place 0 takes the first gift, place 5 the second, and after the last the turn begins again.
    // Without gifts the index is NaN, and the message is plain text.
    const gift = place % GIVING ? undefined : gifts[(place / GIVING) % gifts.length];
    if (gift) device?.give(gift);
    else device?.say({ type: 'message', text: text(place) });
  }
  return count;
}

/** A guest's device in the room. */
async function enter(
  { origin, world }: Backend,
  stream: Stream,
  member: Member,
  node: Talk['node'],
) {
  world.streams.join(stream, member);
  member.coin = 1_000_000;
  setLogLevel('silent');
  // The name holds member and time, so guests keep separate sign-ins, also when the same ones
  // enter again for another phone.
  const app = initializeApp({ apiKey: 'local' }, `${member.id} ${Date.now()}`);
  connectAuthEmulator(getAuth(app), origin, { disableWarnings: true });
  await signInWithCustomToken(getAuth(app), member.token);
  const database = getDatabase(app, `${origin}/?ns=live`);
  const lines = ref(database, `radio_room/${stream.id}/${node}`);
  let count = 0;

  function say(message: object): void {
    count += 1;
    const stamp = `${Date.now()}-${count}`;
    const line = { ...message, messageUUID: `${member.id}-${stamp}`, user: { id: member.id } };
    // In messages_v2 the key is made here: it starts with the time, and count and member keep
    // apart lines of the same millisecond.
    void set(node === 'messages' ? push(lines) : child(lines, `${stamp}-${member.id}`), line);
  }
  async function give(name: string): Promise<void> {
    const to = { other_user_id: stream.host.id, room_history_id: stream.id };
    const body = JSON.stringify({ token: member.token, name, ...to });
    // The room is told of the gift after the backend has answered.
    await fetch(`${origin}/api/professions/give_present`, { method: 'POST', body });
    say({ type: 'gift', gift: { name } });
  }
  return { say, give };
}
