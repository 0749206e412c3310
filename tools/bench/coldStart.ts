import type { Page } from '@playwright/test';
import { type Figures, type Ground, inMs } from './ground';
import { openPhone, phones, ready } from './phone';

const STARTS = 5;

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
    for (const [visit, times] of Object.entries(visits)) {
      figures[`${visit} visit, to the first paint${phone}`] = inMs(
        times.map(([paint = 0]) => paint),
      );
      figures[`${visit} visit, to Start Chat${phone}`] = inMs(times.map(([, start = 0]) => start));
    }
  }
  return figures;
}

async function follow(page: Page): Promise<number[]> {
  const start = await ready(page);
  const paint = await page.evaluate(
    () => performance.getEntriesByName('first-contentful-paint')[0]?.startTime ?? 0,
  );
  await page.close();
  return [paint, start];
}
