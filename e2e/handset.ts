import { type ChildProcess, fork } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type Backend, test as base } from './journey';
import type { Phone, PhoneOptions } from './phone/Phone';
import type { PhoneName } from './phone/readNatives';

export { ALEX, expect, SAM } from './journey';

type Operations = {
  [Name in keyof Phone]: Phone[Name] extends (...given: infer Given) => infer Answer
    ? (...given: Given) => Promise<Awaited<Answer>>
    : never;
};

/** A phone that a journey holds: what its owner does with it, and what they see. */
export interface Handset extends Operations {
  /** Ends the app and starts it again, with all that the phone has kept. */
  restart(options?: Partial<PhoneOptions>): Promise<void>;
  switchOff(): void;
}

type Options = Partial<Omit<PhoneOptions, 'os' | 'service' | 'app'>> & {
  /** The member who is signed in. They have allowed what the app asks for at first, unless `allowed` says otherwise. */
  readonly member?: number;
};

const usual = ['notifications', 'microphone', 'tracking', 'location'] as const;

const scripts = process.env.ORLEM_PHONE_SCRIPTS ?? 'dist/phones';

/** Each phone is a program of its own, like the backends. */
function start(options: PhoneOptions): ChildProcess {
  const program = fork(`${__dirname}/phone/main.ts`, {
    cwd: `${__dirname}/..`,
    execArgv: ['--import', 'tsx'],
    serialization: 'advanced',
  });
  program.send({ id: 0, name: 'start', given: [options] });
  return program;
}

function hold(options: PhoneOptions): Handset {
  let program = start(options);
  let last = 0;
  const call =
    (name: string) =>
    (...given: unknown[]) =>
      new Promise((resolve, reject) => {
        const id = ++last;
        const hear = (reply: { id: number; answer?: unknown; error?: string }) => {
          if (reply.id !== id) return;
          program.off('message', hear);
          if (reply.error === undefined) resolve(reply.answer);
          else reject(new Error(reply.error));
        };
        program.on('message', hear);
        program.send({ id, name, given });
      });
  const own = {
    async restart(others: Partial<PhoneOptions> = {}) {
      program.kill('SIGKILL');
      const opened = { openedBy: undefined, openedWith: undefined };
      program = start({ ...options, ...opened, ...others });
    },
    switchOff: () => void program.kill('SIGKILL'),
  };
  return new Proxy(own as Handset, {
    // `await` reads `then`, to find out whether the phone is a promise.
    get: (all, name) =>
      name in all || name === 'then' ? Reflect.get(all, name) : call(String(name)),
  });
}

interface Fixtures {
  /** Which phone the journey runs on: each runs on both. */
  os: PhoneName;
  /** A phone with the app as it ships, just started. */
  handset: (options?: Options) => Promise<Handset>;
}

export const test = base.extend<Fixtures>({
  os: ['android', { option: true }],

  handset: async ({ backend, os }, use, journey) => {
    const folder = mkdtempSync(join(tmpdir(), 'orlem-phone-'));
    const all: Handset[] = [];
    await use(async ({ member, storage, ...options } = {}) => {
      const phone = hold({
        os,
        folder: join(folder, String(all.length)),
        app: { script: `${scripts}/${os}.js`, manifest: `${scripts}/app.json` },
        service: backend.origin,
        storage: { ...(member && (await signedIn(backend, member))), ...storage },
        allowed: member ? usual : [],
        ...options,
      });
      all.push(phone);
      return phone;
    });
    if (journey.status !== journey.expectedStatus)
      for (const phone of all)
        console.error('The phone has said:', (await phone.faults()).join('\n'));
    for (const phone of all) phone.switchOff();
    rmSync(folder, { recursive: true, force: true });
  },
});

async function signedIn(backend: Backend, id: number) {
  // The day's pearls would come up over what the journey presses.
  const fields = { login_mission_enabled_config: {} };
  const { token } = await backend.control<{ token: string }>('set', { id, fields });
  return { USER_TOKEN: token, ATT_KEY: 'true' };
}
