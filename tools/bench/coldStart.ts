import type { Page } from '@playwright/test';
import { type Figures, type Ground, inMs } from './ground';
import { openPhone, phones, ready } from './phone';

const STARTS = 5;
/** By then the app has loaded what it expects to need. */
const CALM_MS = 5_000;

/** The figures of each start. */
const what = ['to the first paint', 'to Start Chat', 'the longest time without an answer'] as const;

/** A signed-in member opens the app: for the first time on this phone, and again. */
export async function coldStart(ground: Ground): Promise<Figures> {
  const figures: Figures = {};
  for (const [phone, slowness] of Object.entries(phones)) {
    const visits = { first: [] as number[][], second: [] as number[][] };
    for (let start = 0; start < STARTS; start += 1) {
      const { start: open, close } = await openPhone(ground, slowness);
      for (const times of Object.values(visits)) times.push(await follow(await open()));
      await close();
    }
    for (const [visit, times] of Object.entries(visits))
      for (const [place, name] of what.entries())
        figures[`${visit} visit, ${name}${phone}`] = inMs(times.map((all) => all[place] ?? 0));
  }
  return figures;
}

async function follow(page: Page): Promise<number[]> {
  const start = await ready(page);
  const paint = await page.evaluate(
    () => performance.getEntriesByName('first-contentful-paint')[0]?.startTime ?? 0,
  );
  await page.waitForTimeout(CALM_MS);
  const longest = await page.evaluate(longestTask);
  await page.close();
  return [paint, start, longest];
}

/** Runs in the page. A browser remembers tasks from 50 ms on. */
const longestTask = () =>
  new Promise<number>((resolve) => {
    const watcher = new PerformanceObserver((list) =>
      resolve(Math.max(...list.getEntries().map(({ duration }) => duration))),
    );
    watcher.observe({ type: 'longtask', buffered: true });
    setTimeout(resolve, 500, 0);
  });
