import type { Page } from '@playwright/test';

const PICTURE_MS = 1_000 / 60;

interface Pictures {
  /** How many the browser has drawn. */
  count: number;
  /** Those before which another one stood for more than twice its time. */
  late: number;
  /** In milliseconds. */
  longest: number;
}

/** Notes from now on when the browser draws. The result answers the figures. */
export async function watchPictures(page: Page): Promise<() => Promise<Pictures>> {
  await page.evaluate((ms) => {
    const times: number[] = [];
    const note = (time: number) => {
      times.push(time);
      requestAnimationFrame(note);
    };
    requestAnimationFrame(note);
    const pictures = (): Pictures => {
      const gaps = times.slice(1).map((time, i) => time - (times[i] ?? 0));
      const late = gaps.filter((gap) => gap > 2 * ms).length;
      return { count: gaps.length, late, longest: Math.max(...gaps) };
    };
    Object.assign(globalThis, { pictures });
  }, PICTURE_MS);
  return () => page.evaluate(() => Object(globalThis).pictures());
}
