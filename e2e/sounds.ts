import type { Page } from '@playwright/test';
import { expect } from './journey';

/** Notes from now on how many seconds of a sound the page plays: `await played.toBeGreaterThan(0)` waits for them. */
export async function listenToSounds(page: Page) {
  await page.evaluate(() => {
    const noted = Object.assign(globalThis, { played: 0 });
    const { play } = HTMLMediaElement.prototype;
    HTMLMediaElement.prototype.play = function () {
      this.addEventListener('timeupdate', () => {
        // It begins anew when it ends.
        noted.played = Math.max(noted.played, this.currentTime);
      });
      return play.call(this);
    };
  });
  return expect.poll(() => page.evaluate(() => Object(globalThis).played));
}
