import type { Page } from '@playwright/test';
import type { Ground } from './roomMessages';

const MATCHES = 5;

/** When news of a partner arrived in the browser, and when the call could be seen. */
interface Moments {
  found: number;
  open: number;
}

/** A member looks for partners; residents come. */
export async function foundMatch({ backend, page }: Ground) {
  const { token = '' } = backend.world.members.all.find(({ email }) => email) ?? {};
  const context = await page
    .context()
    .browser()
    ?.newContext({
      viewport: { width: 390, height: 844 },
      permissions: ['microphone'],
    });
  if (!context) throw new Error('There is no browser');
  await context.addInitScript(watch, token);
  const times: number[] = [];
  for (let match = 0; match < MATCHES; match += 1) {
    const phone = await context.newPage();
    times.push(await meet(phone, backend.origin));
    await phone.close();
  }
  times.sort((a, b) => a - b);
  return {
    'from the news of a partner to the open call, half of them': `${times[2]} ms`,
    'the slowest': `${times.at(-1)} ms`,
  };
}

async function meet(phone: Page, origin: string): Promise<number> {
  await phone.goto(origin);
  await phone.getByRole('button', { name: 'Start Chat' }).last().click();
  await phone.getByRole('button', { name: 'End', exact: true }).waitFor();
  return phone.evaluate(() => {
    const { found, open } = (globalThis as unknown as { moments: Moments }).moments;
    return Math.round(open - found);
  });
}

/** Runs in the page, before the app does. */
function watch(token: string) {
  const place = { latitude: 25.04, longitude: 121.53 };
  localStorage.setItem('USER_TOKEN', token);
  localStorage.setItem('ATT_KEY', 'true');
  localStorage.setItem('LOCATION_KEY', JSON.stringify(place));
  const moments: Moments = { found: 0, open: 0 };
  Object.assign(globalThis, { moments });

  const Socket = globalThis.WebSocket;
  globalThis.WebSocket = class extends Socket {
    constructor(address: string | URL, protocols?: string | string[]) {
      super(address, protocols);
      this.addEventListener('message', ({ data }) => {
        if (/^42\d*\["match"/.test(String(data))) moments.found ||= performance.now();
      });
    }
  };
  new MutationObserver(() => {
    if (moments.found && !moments.open && document.querySelector('[aria-label="End"]'))
      requestAnimationFrame(() => {
        moments.open ||= performance.now();
      });
  }).observe(document, { childList: true, subtree: true });
}
