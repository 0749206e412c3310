import type { Page } from '@playwright/test';
import { type Figures, type Ground, inMs } from './ground';
import { lifted, openPhone, painted, ready } from './phone';

const STARTS = 5;
/** The app has loaded by then what it expects to need. */
const CALM_MS = 6_000;
const weak = { processor: 1, latencyMs: 400, bitsPerSecond: 3e5 };

const post = (page: Page) => painted(page, '[role="button"]', 'Comment');
const forum = (page: Page) => page.getByRole('tab', { name: /^Forum/ });

/** Members whose phones have the app already open it where there is hardly a connection, and look into the forum. */
export async function weakConnection(ground: Ground): Promise<Figures> {
  const times = { main: [] as number[], pressed: [] as number[], first: [] as number[] };
  for (let start = 0; start < STARTS; start += 1) {
    const { start: open, close } = await openPhone(ground);
    const before = await open();
    await ready(before);
    await before.waitForTimeout(CALM_MS);
    await before.close();

    const page = await open(weak);
    times.main.push(await ready(page));
    await forum(page).click();
    times.pressed.push((await post(page)) - (await lifted(page)));
    await page.close();

    // The tab that was open last comes first.
    const next = await open(weak);
    times.first.push(await post(next));
    await close();
  }
  return {
    'to Start Chat': inMs(times.main),
    'from the press on its tab to the forum': inMs(times.pressed),
    'to the forum, when it comes first': inMs(times.first),
  };
}
