import { type ChildProcess, fork } from 'node:child_process';
import { once } from 'node:events';
import {
  type BrowserContext,
  type BrowserContextOptions,
  test as base,
  expect,
  type Locator,
  type Page,
  type Request,
} from '@playwright/test';
import { ahead, setDateAhead } from '../tools/noon.cjs';

/** A local backend of the test's own, with a fresh world. */
export interface Backend {
  origin: string;
  /** Steers the world and the server: see `backend/control`. */
  control<T = unknown>(command: string, body?: object): Promise<T>;
}

export interface MemberOptions extends BrowserContextOptions {
  /** Such as "/?phone=ios", or "about:blank" for a journey that prepares the page before it goes to "/". */
  address?: string;
  /** The phone's storage before the app starts. */
  storage?: Record<string, string>;
}

interface Shared {
  /** Where the backends of this worker run, one after the other: see `backends.ts`. */
  backends: ChildProcess;
}

export interface Fixtures {
  backend: Backend;
  /** Opens the app on a phone of its own. */
  phone: (options?: MemberOptions) => Promise<Page>;
  /** The same with a member of the world signed in. */
  member: (id: number, options?: MemberOptions) => Promise<Page>;
}

export const test = base.extend<Fixtures, Shared>({
  backends: [
    // biome-ignore lint/correctness/noEmptyPattern: the runner reads the names in this pattern
    async ({}, use) => {
      const execArgv = ['--import', 'tsx'];
      const backends = fork(`${__dirname}/backends.ts`, { cwd: `${__dirname}/..`, execArgv });
      backends.on('exit', (code) => {
        if (code !== 0) backends.emit('error', new Error('The backend broke down.'));
      });
      await use(backends);
      backends.disconnect();
    },
    { scope: 'worker' },
  ],

  backend: async ({ backends }, use) => {
    backends.send('open');
    const [origin] = await once(backends, 'message');
    await use({
      origin,
      async control(command, body = {}) {
        const reply = await fetch(`${origin}/control/${command}`, {
          method: 'POST',
          headers: { 'content-type': 'application/json' },
          body: JSON.stringify(body),
        });
        // The service tells a failure in its reply, not by the status.
        const answer = await reply.json();
        if (answer?.error) throw new Error(`control ${command}: ${JSON.stringify(answer.error)}`);
        return answer;
      },
    });
  },

  phone: async ({ backend, browser }, use, journey) => {
    const phones: BrowserContext[] = [];
    const faults: string[] = [];
    await use(async ({ address = '/', storage = {}, ...options } = {}) => {
      const context = await browser.newContext({ baseURL: backend.origin, ...options });
      phones.push(context);
      await context.addInitScript(setDateAhead, ahead);
      await context.addInitScript((entries) => {
        // Only at the first start: the app may change its storage and be loaded again.
        if (localStorage.length === 0)
          for (const [key, value] of Object.entries(entries)) localStorage.setItem(key, value);
      }, storage);
      const page = await context.newPage();
      context.on('weberror', (fault) => faults.push(`${fault.error().stack}`));
      context.on('console', (line) => line.type() === 'error' && faults.push(line.text()));
      await page.goto(address);
      return page;
    });
    if (journey.status !== journey.expectedStatus && faults.length > 0)
      console.error('The pages have said:', faults.join('\n'));
    // The browser would run them on beside the next journeys.
    await Promise.all(phones.map((context) => context.close()));
  },

  member: async ({ backend, phone }, use) => {
    await use(async (id, options = {}) => {
      // The day's pearls would come up over what the journey presses.
      const fields = { login_mission_enabled_config: {} };
      const { token } = await backend.control<{ token: string }>('set', { id, fields });
      return phone({
        ...options,
        storage: { USER_TOKEN: token, ATT_KEY: 'true', ...options.storage },
      });
    });
  },
});

export { expect };

/** Members of the local world, by their ids. */
export const SAM = 141;
export const ALEX = 144;
/** Has a tab for games. */
export const PIXEL = 155;

/** A member's id by their name. */
export async function idOf(backend: Backend, name: string): Promise<number> {
  const members = await backend.control<{ id: number; name: string }[]>('members');
  const found = members.find((one) => one.name === name);
  if (!found) throw new Error(`Nobody is called ${name}`);
  return found.id;
}

export const button = (page: Page | Locator, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });

/** The main screen's tabs. Its pages have tabs of their own, which come before them. */
export const mainTabs = (page: Page) => page.getByRole('tablist').last();

/**
 * The page's requests from now on, such as `POST …/users/login`: the bodies, or what `pick` takes of each
 * request. It is waited for: `await signIns.toHaveLength(2)`.
 */
export function requests(
  page: Page,
  name: RegExp,
  pick: (request: Request) => unknown = (request) => request.postDataJSON(),
) {
  const made: unknown[] = [];
  page.on('request', (request) => {
    if (name.test(`${request.method()} ${request.url()}`)) made.push(pick(request));
  });
  return expect.poll(() => made);
}

/** The member looks at another app, or comes back. */
export const see = (page: Page, visibilityState: 'visible' | 'hidden') =>
  page.evaluate((value) => {
    Object.defineProperty(document, 'visibilityState', { value, configurable: true });
    document.dispatchEvent(new Event('visibilitychange'));
  }, visibilityState);

/** An event of the phone's own. */
export const tell = (page: Page, event: string, payload: unknown) =>
  page.evaluate(
    ([event, payload]) =>
      (globalThis as unknown as { orlemEmit(...told: unknown[]): void }).orlemEmit(event, payload),
    [event, payload],
  );

/**
 * Lets the page finish what it has begun: some times to the service and back, each time until nothing else waits.
 * Nothing comes after that.
 */
export const settle = (page: Page) =>
  page.evaluate(async () => {
    for (let round = 0; round < 5; round++) {
      await fetch('/index.html', { cache: 'no-store' });
      await scheduler.postTask(() => {}, { priority: 'background' });
    }
  });

/**
 * From now on the page's time stands still, and only `page.clock` moves it. The clock must have been installed before
 * the page opened.
 */
export const freeze = (page: Page) =>
  // On a busy machine the moment may have passed. Time stands still all the same, and the next attempt succeeds.
  expect(async () => {
    const now = await page.evaluate(() => Date.now());
    await page.clock.pauseAt(now + 1000);
  }).toPass();

/** No time passes for what the page measures, however long its timers run, until `release`; `pass` lets some pass. */
export async function holdTime(page: Page) {
  const clock = await page.evaluateHandle(() => {
    const now = performance.now.bind(performance);
    let held = now();
    performance.now = () => held;
    return {
      pass(ms: number) {
        held += ms;
      },
      release() {
        performance.now = now;
      },
    };
  });
  return {
    pass: (seconds: number) => clock.evaluate(({ pass }, ms) => pass(ms), seconds * 1000),
    release: () => clock.evaluate(({ release }) => release()),
  };
}

/**
 * Turns the wheel under the mouse until it is in view. On a busy machine several turns arrive at once and pass it by:
 * after a while the way leads back.
 */
export async function reach(page: Page, wanted: Locator, distance: number) {
  const before = 15;
  let turns = 0;
  await expect(async () => {
    const isBack = Math.floor(turns / before) % 2 === 1;
    turns += 1;
    await page.mouse.wheel(0, isBack ? -distance : distance);
    await expect(wanted).toBeInViewport({ timeout: 300 });
  }).toPass({ intervals: [100] });
}

/** A timer's text after its first second, however late one looks. */
export const counting = /\d\d:(?!00)\d\d/;

/** Keeps what the page asks for at an address waiting; the result lets it go on. */
export async function hold(page: Page, address: string) {
  let release = () => {};
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  await page.route(address, async (route) => {
    await released;
    await route.continue();
  });
  return release;
}

/** For members who want to be matched: the phone knows where it is and has a microphone. */
export const matchable: MemberOptions = {
  permissions: ['microphone'],
  storage: { LOCATION_KEY: JSON.stringify({ latitude: 25.04, longitude: 121.53 }) },
};
