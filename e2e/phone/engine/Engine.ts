import { readFileSync } from 'node:fs';
import vm from 'node:vm';
import { ahead, setDateAhead } from '../../../tools/noon.cjs';

/** Which engine the list of built-ins was made with, and what stands in it. */
export function readBuiltins() {
  const list = readFileSync(`${__dirname}/builtins.txt`, 'utf8').trim().split('\n');
  const [version = '', ...lines] = list;
  const names = new Map(
    lines.map((line) => {
      const [path = '', all = ''] = line.split(': ');
      return [path, new Set(all.split(' '))] as const;
    }),
  );
  return { version: version.replace('hermes ', ''), names };
}

/**
 * Names that stand in no list, and that each engine has. Without the last one errors would not say where they come
 * from.
 */
const always = /^(globalThis|undefined|constructor|length|name|arguments|caller|stackTraceLimit)$/;

type Task = () => void;

/** React Native reads stacks as the phones' engine writes them, with a name for each call. */
const stackTraces = `Error.prepareStackTrace = (error, calls) => {
  const lines = calls.map((call) => {
    const place = call.getFileName() + ':' + call.getLineNumber() + ':' + call.getColumnNumber();
    return '\\n    at ' + (call.getFunctionName() ?? 'anonymous') + ' (' + place + ')';
  });
  return error + lines.join('');
}`;

/** The phone's script runs here, with nothing but what the phones' own engine has built in. */
export class Engine {
  private readonly context = vm.createContext({}, { name: 'phone' });
  readonly global = vm.runInContext('globalThis', this.context) as Record<string, unknown>;
  private isAsleep = false;
  private isTicking = true;
  private waiting: Task[] = [];
  private due: Task[] = [];
  private readonly timers = new Map<number, NodeJS.Timeout>();
  private last = 0;

  constructor(private readonly failed: (error: unknown) => void) {
    for (const [path, known] of readBuiltins().names) {
      const object = path === 'globalThis' ? this.global : this.find(path);
      for (const name of object ? Object.getOwnPropertyNames(object) : [])
        if (!known.has(name) && !always.test(name)) Reflect.deleteProperty(Object(object), name);
    }
    this.run(stackTraces);
    setDateAhead(ahead, this.global);
    const once = (task: Task, ms = 0, ...given: never[]) => this.begin(task, ms, given);
    const often = (task: Task, ms = 0, ...given: never[]) => this.begin(task, ms, given, true);
    const end = (id: number) => {
      clearTimeout(this.timers.get(id));
      this.timers.delete(id);
    };
    Object.assign(this.global, {
      setTimeout: once,
      setInterval: often,
      clearTimeout: end,
      clearInterval: end,
      requestAnimationFrame: (draw: (time: number) => void) =>
        once(() => draw(performance.now()), 1000 / 60),
      cancelAnimationFrame: end,
    });
  }

  private find(path: string): unknown {
    const names = path.split('.');
    return names.reduce<unknown>((object, name) => Object(object)[name], this.global);
  }

  run(source: string, filename = 'phone.js'): unknown {
    return vm.runInContext(source, this.context, { filename });
  }

  /** All that reaches the script comes in here. What happens while the phone sleeps waits until it wakes up. */
  enter(task: Task): void {
    if (this.isAsleep) {
      this.waiting.push(task);
      return;
    }
    try {
      task();
    } catch (error) {
      this.failed(error);
    }
  }

  private begin(task: (...given: never[]) => void, ms: number, given: never[], isRepeated = false) {
    const id = ++this.last;
    const tick = () => {
      if (!this.timers.has(id)) return;
      if (isRepeated) start();
      else this.timers.delete(id);
      task(...given);
    };
    const start = () => {
      const ring = () => (this.isTicking ? this.enter(tick) : this.due.push(tick));
      this.timers.set(id, setTimeout(ring, ms));
    };
    start();
    return id;
  }

  /** Whether the script's timers run. Without them it still hears what comes from the phone. */
  tick(isTicking: boolean): void {
    this.isTicking = isTicking;
    if (isTicking) for (const task of this.due.splice(0)) this.enter(task);
  }

  sleep(): void {
    this.isAsleep = true;
  }

  wake(): void {
    this.isAsleep = false;
    for (const task of this.waiting.splice(0)) this.enter(task);
  }
}
