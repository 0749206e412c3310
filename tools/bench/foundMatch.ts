/*
 * Measures how soon a found partner can be seen and heard. A function put into the page replaces
 * its WebSocket and RTCPeerConnection with subclasses that note the moments by the page's own
 * clock. `meet` waits for the last moment and fetches all of them, and the figures are the
 * distances from the first.
 */
import type { Page } from '@playwright/test';
import { type Figures, type Ground, inMs } from './ground';
import { openPhone, phones, ready, search } from './phone';

const MATCHES = 5;

/** When news of a partner arrived in the browser, when the call could be seen, and when the partner's voice came. */
interface Moments {
  /**
   * All three are milliseconds of `performance.now()`. 0 means not yet, which `||=` and the
   * waiting in `meet` rely on.
   */
  found: number;
  open: number;
  heard: number;
}

/** A member looks for partners; residents come, and greet whoever is there. */
export async function foundMatch(ground: Ground): Promise<Figures> {
  ground.backend.world.loneWaitMs = 2_000;
  const figures: Figures = {};
  for (const [phone, slowness] of Object.entries(phones)) {
    const all: Moments[] = [];
    for (let match = 0; match < MATCHES; match += 1) {
      const { start, close } = await openPhone(ground, slowness);
      all.push(await meet(await start()));
      await close();
    }
    // News at 5000 and an open call at 5180 give 180.
    const after = (moment: 'open' | 'heard') => inMs(all.map((one) => one[moment] - one.found));
    figures[`from the news of a partner to the open call${phone}`] = after('open');
    figures[`from the news of a partner to the first sound${phone}`] = after('heard');
  }
  return figures;
}

async function meet(page: Page): Promise<Moments> {
  // Connections made earlier would be of the plain classes and note nothing, and the waiting below
  // would fail.
  await page.evaluate(watch);
  await ready(page);
  await search(page);
  // A look now and then is enough and disturbs the page little, as the page itself has noted the
  // exact times.
  await page.waitForFunction(() => Object(globalThis).moments.heard, undefined, { polling: 500 });
  return page.evaluate(() => Object(globalThis).moments);
}

/** Runs in the page before the app has opened its connections. */
function watch() {
  const moments: Moments = { found: 0, open: 0, heard: 0 };
  Object.assign(globalThis, { moments });

  const Socket = globalThis.WebSocket;
  globalThis.WebSocket = class extends Socket {
    constructor(address: string | URL, protocols?: string | string[]) {
      super(address, protocols);
      this.addEventListener('message', ({ data }) => {
        // Socket.IO writes 42 before an event, then a number if it wants a receipt: `42["match"`
        // and `427["match"` both fit.
        if (/^42\d*\["match"/.test(String(data))) moments.found ||= performance.now();
      });
    }
  };
  const Connection = globalThis.RTCPeerConnection;
  globalThis.RTCPeerConnection = class extends Connection {
    constructor(configuration?: RTCConfiguration) {
      super(configuration);
      this.addEventListener('track', ({ track }) =>
        track.addEventListener('unmute', () => {
          // A remote track is there before its sound and stays muted until data arrives. `||=`
          // keeps the first time.
          moments.heard ||= performance.now();
        }),
      );
    }
  };
  new MutationObserver(() => {
    if (moments.found && !moments.open && document.querySelector('[aria-label="End"]'))
      requestAnimationFrame(() => {
        // Several changes may each ask for a frame before the first one has come; only the
        // earliest time stays.
        moments.open ||= performance.now();
      });
  }).observe(document, { childList: true, subtree: true });
}
