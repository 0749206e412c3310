import { initializeApp, setLogLevel } from 'firebase/app';
import { connectAuthEmulator, getAuth, signInWithCustomToken } from 'firebase/auth';
import { getDatabase, ref, update } from 'firebase/database';
import type { Backend } from '../../backend/server';
import type { Stream } from '../../backend/world/Streams';

const RATE = 50;

interface Talk {
  /** The part of the room's node that takes them. */
  stream: 'messages' | 'messages_v2';
  seconds: number;
  giftsASecond?: number;
}

/** Lets one member write 50 messages a second into a live room. Answers how many. */
export async function writeMessages(
  { origin, world }: Backend,
  { id }: Stream,
  { stream, seconds, giftsASecond = 0 }: Talk,
): Promise<number> {
  const [member] = world.members.all;
  setLogLevel('silent');
  const app = initializeApp({ apiKey: 'local' }, `writer ${Date.now()}`);
  connectAuthEmulator(getAuth(app), origin, { disableWarnings: true });
  await signInWithCustomToken(getAuth(app), member?.token ?? '');
  const messages = ref(getDatabase(app, `${origin}/?ns=live`), `radio_room/${id}/${stream}`);
  const user = sender(member);
  const begin = Date.now();
  const count = seconds * RATE;
  for (let place = 0; place < count; place += 1) {
    const due = begin + (place * 1000) / RATE;
    await new Promise((resolve) => setTimeout(resolve, due - Date.now()));
    const key = `${String(place).padStart(6, '0')}-${begin}`;
    const isGift = giftsASecond > 0 && place % (RATE / giftsASecond) === 0;
    const said = isGift ? { type: 'gift', gift } : { type: 'message', text: String(place) };
    update(messages, { [key]: { ...said, messageUUID: key, sentAt: Date.now(), user } });
  }
  return count;
}

const gift = { name: 'rose', gift_name: 'Rose', coin: 10, category: 'normal' };

/** As much as a real message carries of whoever sends it. */
const sender = (member?: { id: number; name?: string }) => ({
  id: member?.id,
  name: member?.name,
  vipBadgeLevel: 3,
  gLevel: 12,
  avatar: '/pictures/face/101.png',
  user_badges: ['badge_1', 'badge_2'],
  border: { color: ['#ff599d', '#0090ff'] },
});
