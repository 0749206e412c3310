import type { Page } from '@playwright/test';
import type { Backend } from '../../backend/server';
import type { Member } from '../../backend/world/Member';
import type { Ground } from './ground';

interface Slowness {
  /** So many times slower. */
  processor: number;
  latencyMs: number;
  bitsPerSecond: number;
}

/** Waiting times are measured on a fast phone, and on one whose processor and network are slow. */
export const phones: Record<string, Slowness | undefined> = {
  '': undefined,
  ', slow phone': { processor: 4, latencyMs: 60, bitsPerSecond: 9e6 },
};

/** The member who is signed in on the phone: the first one who can sign in at all. */
export function ownerOf({ world }: Backend): Member {
  const member = world.members.all.find(({ email }) => email);
  if (!member) throw new Error('Nobody can sign in');
  return member;
}

/** A phone of its own, on which a member is signed in. Every page of it is a start of the app. */
export async function openPhone({ browser, backend }: Ground, slowness?: Slowness) {
  const member = ownerOf(backend);
  // The day's pearls would come up over what is measured.
  Object.assign(member, { login_mission_enabled_config: {} });
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: 'en-US',
    permissions: ['microphone'],
  });
  // Functions that are sent to the page were given their names through this.
  await context.addInitScript('globalThis.__name = (named) => named');
  await context.addInitScript(prepare, member.token);

  async function start(now = slowness): Promise<Page> {
    const page = await context.newPage();
    if (now) {
      const devtools = await context.newCDPSession(page);
      await devtools.send('Emulation.setCPUThrottlingRate', { rate: now.processor });
      await devtools.send('Network.enable');
      await devtools.send('Network.emulateNetworkConditions', {
        offline: false,
        latency: now.latencyMs,
        downloadThroughput: now.bitsPerSecond / 8,
        uploadThroughput: now.bitsPerSecond / 8,
      });
    }
    await page.goto(backend.origin, { waitUntil: 'commit' });
    return page;
  }
  return { start, close: () => context.close() };
}

/** When such an element, with this text in it, has been painted; in milliseconds since the page began. */
export const painted = (page: Page, selector: string, text = ''): Promise<number> =>
  page.evaluate(([what, word]) => Object(globalThis).painted(what, word), [selector, text]);

/** When the finger was lifted last. */
export const lifted = (page: Page): Promise<number> =>
  page.evaluate(() => Object(globalThis).lifted);

const START = 'Start Chat';

/** When a search can begin. The cat above the button has its name, but no text. */
export const ready = (page: Page) => painted(page, '[role="button"]', START);

export const search = (page: Page) => page.getByRole('button', { name: START }).last().click();

/** Runs in the page, before the app does. */
function prepare(token: string) {
  const place = { latitude: 25.04, longitude: 121.53 };
  localStorage.setItem('USER_TOKEN', token);
  localStorage.setItem('ATT_KEY', 'true');
  localStorage.setItem('LOCATION_KEY', JSON.stringify(place));

  const painted = (selector: string, text: string) =>
    new Promise<number>((resolve) => {
      const look = () => {
        const found = [...document.querySelectorAll(selector)];
        if (!found.some(({ textContent }) => textContent?.includes(text))) return;
        watcher.disconnect();
        requestAnimationFrame(() => setTimeout(() => resolve(performance.now())));
      };
      const watcher = new MutationObserver(look);
      const attributeFilter = ['aria-label', 'aria-selected'];
      watcher.observe(document, { childList: true, subtree: true, attributeFilter });
      look();
    });
  Object.assign(globalThis, { painted, lifted: 0 });
  addEventListener(
    'pointerup',
    ({ timeStamp }) => Object.assign(globalThis, { lifted: timeStamp }),
    {
      capture: true,
    },
  );
}
