/*
 * Measures how fast tabs answer and chats open, on a fast phone and a slow one. The friends and
 * their messages are written once, before any phone opens. Every round then starts the app afresh,
 * and the figures of a phone are drawn from all its rounds together.
 */
import type { Page } from '@playwright/test';
import { type Figures, type Ground, inMs, median } from './ground';
import { lifted, openPhone, ownerOf, painted, phones, ready } from './phone';

/**
 * Chats are found by how their names begin, so from ten on "Friend 1" would also match "Friend
 * 10".
 */
const FRIENDS = 5;
const ROUNDS = 2;
/** The app has loaded by then what it expects to need. */
const CALM_MS = 6_000;

const lines = (name: string) => Array.from({ length: 30 }, (_, place) => `${name} says ${place}`);

/** A member looks around in the app, and into some chats. */
export async function taps(ground: Ground): Promise<Figures> {
  const { members, rooms } = ground.backend.world;
  const me = ownerOf(ground.backend);
  const friends = Array.from({ length: FRIENDS }, (_, place) => `Friend ${place + 1}`);
  for (const name of friends) {
    const friend = members.add({ name, gender: true, languages: [1] });
    const room = rooms.befriend(me, friend);
    for (const message of lines(name)) rooms.write(room, friend, 'message', { message });
  }

  const figures: Figures = {};
  for (const [phone, slowness] of Object.entries(phones)) {
    const opened = { first: [] as number[], later: [] as number[] };
    const answers: number[] = [];
    for (let round = 0; round < ROUNDS; round += 1) {
      const { start, close } = await openPhone(ground, slowness);
      const page = await start();
      await ready(page);
      await page.waitForTimeout(CALM_MS);
      // Chat comes last because the Friends tab pressed next is found there.
      for (const tab of [/^Chat/, /^Explore/, /^Random/, /^Forum/, /^Chat/, /^Random/, /^Chat/])
        answers.push(await answer(page, tab));

      await page.getByRole('tab', { name: 'Friends' }).click();
      for (const [place, name] of friends.entries()) {
        const time = await openChat(page, name);
        // Two rounds give two first openings and eight later ones. The median of two is the
        // larger, as it takes index 1.
        opened[place === 0 ? 'first' : 'later'].push(time);
        await page.getByRole('button', { name: 'Back' }).last().click();
        await page.waitForTimeout(1_000);
      }
      await close();
    }
    figures[`a tab answers${phone}`] = `${median(answers)} ms`;
    figures[`the slowest tab${phone}`] = `${Math.max(...answers)} ms`;
    figures[`the first chat opens${phone}`] = inMs(opened.first);
    figures[`later ones${phone}`] = inMs(opened.later);
  }
  return figures;
}

/** From the touch to the next picture, as the browser itself measures it. */
async function answer(page: Page, tab: RegExp): Promise<number> {
  // Each call puts a new list in place, so the durations of earlier taps do not count towards this
  // one.
  await page.evaluate(() => {
    const durations: number[] = [];
    Object.assign(globalThis, { durations });
    new PerformanceObserver((list) => {
      durations.push(...list.getEntries().map(({ duration }) => duration));
    }).observe({ type: 'event', durationThreshold: 16 } as PerformanceObserverInit);
  });
  await page.getByRole('tab', { name: tab }).click();
  // Leaves time for the reports to arrive. One tap causes several events, and the longest of them
  // counts.
  await page.waitForTimeout(1_000);
  // The browser reports nothing shorter than a frame.
  return page.evaluate(() => Math.max(16, ...Object(globalThis).durations));
}

async function openChat(page: Page, name: string): Promise<number> {
  // The watch begins before the press and is awaited after it, so a chat that opens quickly is not
  // missed. Both times are on the page's clock: painted at 9340 and lifted at 9200 make 140 ms.
  const shown = painted(page, 'li', `${name} says`);
  await page.getByRole('button', { name: new RegExp(`^${name}`) }).click();
  return (await shown) - (await lifted(page));
}
