import type { Page } from '@playwright/test';
import { initializeApp, setLogLevel } from 'firebase/app';
import { connectAuthEmulator, getAuth, signInWithCustomToken } from 'firebase/auth';
import { getDatabase, ref, update } from 'firebase/database';
import type { Backend } from '../../backend/server';
import type { Ground } from './ground';

const RATE = 50;

/** One member writes, a browser listens. */
export async function roomMessages({ backend, page, seconds }: Ground) {
  const [stream] = backend.world.streams.onAir;
  if (!stream) throw new Error('No live room is on air');
  await listen(page, backend.origin, stream.id);
  const sent = await write(backend, stream.id, seconds * RATE);
  // Whatever has not come by then does not come.
  await page.waitForTimeout(1000);

  const { heard, pauses } = await page.evaluate(() => {
    const { heardMessages, longPauses } = globalThis as unknown as {
      heardMessages: { message: { text: string; sentAt: number }; at: number }[];
      longPauses: number[];
    };
    return {
      heard: heardMessages.map(({ message: { text, sentAt }, at }) => ({
        place: Number(text),
        delay: at - sentAt,
      })),
      pauses: longPauses,
    };
  });
  const delays = heard.map(({ delay }) => delay).sort((a, b) => a - b);
  const delayOf = (part: number) => `${delays[Math.floor(part * (delays.length - 1))]} ms`;
  const places = heard.map(({ place }) => place);
  return {
    'messages sent': sent,
    lost: sent - new Set(places).size,
    'received twice': places.length - new Set(places).size,
    'out of order': places.filter((place, i) => place < (places[i - 1] ?? 0)).length,
    'on the way, half of them': delayOf(0.5),
    'on the way, 99 of 100': delayOf(0.99),
    'longest pause of the main thread': `${Math.max(0, ...pauses)} ms`,
  };
}

/** Browsers report every pause of more than 50 ms. */
async function listen(page: Page, origin: string, room: number) {
  await page.goto(`${origin}/gallery`);
  await page.getByRole('button', { name: 'Room messages' }).click();
  await page.getByRole('textbox').fill(String(room));
  await page.getByRole('button', { name: 'Enter' }).click();
  await page.waitForTimeout(1000);
  await page.evaluate(() => {
    const longPauses: number[] = [];
    Object.assign(globalThis, { longPauses });
    new PerformanceObserver((list) => {
      longPauses.push(...list.getEntries().map(({ duration }) => duration));
    }).observe({ type: 'longtask' });
  });
}

async function write({ origin, world }: Backend, room: number, count: number) {
  const [member] = world.members.all;
  setLogLevel('silent');
  const app = initializeApp({ apiKey: 'local' });
  connectAuthEmulator(getAuth(app), origin, { disableWarnings: true });
  await signInWithCustomToken(getAuth(app), member?.token ?? '');
  const messages = ref(getDatabase(app, `${origin}/?ns=live`), `radio_room/${room}/messages`);
  const begin = Date.now();
  for (let place = 0; place < count; place += 1) {
    const due = begin + (place * 1000) / RATE;
    await new Promise((resolve) => setTimeout(resolve, due - Date.now()));
    const key = `${String(place).padStart(6, '0')}-${begin}`;
    const message = {
      type: 'message',
      text: String(place),
      sentAt: Date.now(),
      user: sender(member),
    };
    update(messages, { [key]: message });
  }
  return count;
}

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
