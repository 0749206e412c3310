import { type ChildProcess, spawn } from 'node:child_process';
import {
  type Browser,
  type BrowserContextOptions,
  test as base,
  expect,
  type Page,
  type Request,
} from '@playwright/test';

const root = `${__dirname}/../`;

/** A local backend of the test's own, with a fresh world. */
export interface Backend {
  origin: string;
  /** Steers the world and the server: see `backend/control`. */
  control<T = unknown>(command: string, body?: object): Promise<T>;
}

export interface MemberOptions extends BrowserContextOptions {
  /** Further words of the page's address, such as "?phone=ios". */
  address?: string;
  /** What the phone's storage holds before the app starts. */
  storage?: Record<string, string>;
}

interface Fixtures {
  backend: Backend;
  /** Opens the app on a phone of its own. */
  phone: (options?: MemberOptions) => Promise<Page>;
  /** The same with a member of the world signed in. */
  member: (id: number, options?: MemberOptions) => Promise<Page>;
}

export const test = base.extend<Fixtures>({
  // biome-ignore lint/correctness/noEmptyPattern: the runner reads the names in this pattern
  backend: async ({}, use) => {
    const { process, origin } = await startBackend();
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
    process.kill();
  },

  phone: async ({ backend, browser, contextOptions }, use) => {
    await use((options = {}) => openPhone(browser, backend, { ...contextOptions, ...options }));
  },

  member: async ({ backend, phone }, use) => {
    await use(async (id, options = {}) => {
      const { token } = await backend.control<{ token: string }>('token', { id });
      return phone({
        ...options,
        storage: { USER_TOKEN: token, ATT_KEY: 'true', ...options.storage },
      });
    });
  },
});

export { expect };

export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });

/**
 * What the page asks for from now on, such as `POST …/users/login`: the bodies, or what `pick` takes of each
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

/** For members who want to be matched: the phone knows where it is and has a microphone. */
export const matchable: MemberOptions = {
  permissions: ['microphone'],
  storage: { LOCATION_KEY: JSON.stringify({ latitude: 25.04, longitude: 121.53 }) },
};

async function openPhone(browser: Browser, backend: Backend, options: MemberOptions) {
  const { address = '/', storage = {}, ...contextOptions } = options;
  const context = await browser.newContext(contextOptions);
  await context.addInitScript((entries) => {
    // Only at the first start: the app may change its storage and be loaded again.
    if (localStorage.length === 0)
      for (const [key, value] of Object.entries(entries)) localStorage.setItem(key, value);
  }, storage);
  const page = await context.newPage();
  await page.goto(new URL(address, backend.origin).href);
  return page;
}

function startBackend(): Promise<{ process: ChildProcess; origin: string }> {
  return new Promise((resolve, reject) => {
    const process = spawn(`${root}node_modules/.bin/tsx`, ['backend/main.ts'], {
      cwd: root,
      env: {
        ORLEM_APP_FOLDER: 'dist/tested',
        ...globalThis.process.env,
        ORLEM_PORT: '0',
        ORLEM_CONTROL: '1',
      },
    });
    let output = '';
    const read = (data: Buffer) => {
      output += data;
      const origin = output.match(/https?:\/\/[^\s/]+/)?.[0];
      if (origin) resolve({ process, origin });
    };
    process.stdout.on('data', read);
    process.stderr.on('data', read);
    process.on('exit', (code) => reject(new Error(`The backend ended with ${code}: ${output}`)));
  });
}
