import type { Browser } from '@playwright/test';
import type { Figures, Ground } from './ground';
import { openPhone, ready, search } from './phone';

/** The app has come to rest by then. */
const CALM_MS = 8_000;

/** How much of one processor core the app takes, with the browser's drawing, while nobody touches the phone. */
export async function battery(ground: Ground): Promise<Figures> {
  const { browser, backend, seconds } = ground;
  const { world } = backend;
  const { loneWaitMs } = world;
  world.loneWaitMs = Number.POSITIVE_INFINITY;
  const { start, close } = await openPhone(ground, undefined);
  const page = await start();
  const measure = async () => {
    await page.waitForTimeout(CALM_MS);
    const before = await processorTime(browser);
    await page.waitForTimeout(Math.min(seconds, 20) * 1_000);
    const spent = (await processorTime(browser)) - before;
    return `${Math.round((100 * spent) / Math.min(seconds, 20))} %`;
  };
  await ready(page);
  const figures: Figures = { 'the match tab': await measure() };
  await search(page);
  figures['a search'] = await measure();
  await close();
  world.loneWaitMs = loneWaitMs;
  return figures;
}

/** Seconds that all processes of the browser have worked. */
async function processorTime(browser: Browser): Promise<number> {
  const devtools = await browser.newBrowserCDPSession();
  const { processInfo } = await devtools.send('SystemInfo.getProcessInfo');
  await devtools.detach();
  return processInfo.reduce((sum, { cpuTime }) => sum + cpuTime, 0);
}
