import { readFileSync } from 'node:fs';
import { transformSync } from 'esbuild';
import { Bridge } from './Bridge';
import type { Engine } from './engine/Engine';
import type { Module, Part } from './modules/Native';
import type { Natives } from './readNatives';
import { Screen } from './Screen';

/** The base of what Expo's modules are made of, as its native core puts it into the script. */
const expoCore = `(() => {
  const heard = new WeakMap();
  const listenersOf = (emitter, event) => {
    const all = heard.get(emitter) ?? heard.set(emitter, new Map()).get(emitter);
    return all.get(event) ?? all.set(event, new Set()).get(event);
  };
  class EventEmitter {
    addListener(event, listener) {
      const all = listenersOf(this, event);
      all.add(listener);
      if (all.size === 1) this.startObserving?.(event);
      return { remove: () => this.removeListener(event, listener) };
    }
    removeListener(event, listener) { listenersOf(this, event).delete(listener); }
    removeAllListeners(event) { listenersOf(this, event).clear(); }
    listenerCount(event) { return listenersOf(this, event).size; }
    emit(event, ...told) { for (const listener of [...listenersOf(this, event)]) listener(...told); }
  }
  class NativeModule extends EventEmitter {}
  class SharedObject extends EventEmitter { release() {} }
  class SharedRef extends SharedObject {}
  return { EventEmitter, NativeModule, SharedObject, SharedRef };
})()`;

type Call = (...given: unknown[]) => unknown;
type Emitter = Record<string, Call>;

/**
 * The app's script with everything around it that a phone has: views, native modules and the tasks that React runs.
 * The native side's real functions are read from the installed packages: a call to anything else fails, as on a phone.
 */
export class Script {
  readonly bridge: Bridge;
  readonly screen: Screen;
  private readonly callable = new Map<string, unknown>();
  private readonly made = new Map<string, unknown>();
  private readonly expo: Record<string, unknown>;
  /** The exports of those modules of the app that have run. */
  private readonly exports: object[] = [];
  private readonly loaded = new Map<string, Record<string, Call>>();
  /** How many pieces of React's work wait. */
  private tasks = 0;

  constructor(
    private readonly engine: Engine,
    private readonly natives: Natives,
    private readonly parts: readonly Part[],
    insets: object,
    note: (line: string) => void,
  ) {
    this.expo = engine.run(expoCore) as Record<string, unknown>;
    this.bridge = new Bridge(engine, () => this.expo.SharedObject);
    const { toScript } = this.bridge;
    this.screen = new Screen(engine, toScript, insets);
    const modules = (get: (name: string) => unknown) => {
      const has = (_: object, name: string | symbol) => get(String(name)) !== undefined;
      return new Proxy(toScript({}) as object, { has, get: (_, name) => get(String(name)) });
    };
    const { global } = engine;
    Object.assign(global, {
      global,
      performance: toScript({ now: () => performance.now() }),
      RN$Bridgeless: true,
      nativePerformanceNow: () => performance.now(),
      nativeLoggingHook: (line: string, level: number) => void (level > 2 && note(line)),
      HermesInternal: toScript({
        hasPromise: () => true,
        useEngineQueue: () => true,
        enablePromiseRejectionTracker: () => {},
        getRuntimeProperties: () => ({}),
      }),
      atob: (text: string) => Buffer.from(text, 'base64').toString('latin1'),
      btoa: (text: string) => Buffer.from(text, 'latin1').toString('base64'),
      TextEncoder: engine.run(textEncoder),
      nativeFabricUIManager: this.screen.renderer,
      nativeRuntimeScheduler: this.scheduler(),
      __turboModuleProxy: (name: string) => this.module(name) ?? null,
      nativeModuleProxy: modules((name) => this.module(name)),
      RN$registerCallableModule: (name: string, make: () => unknown) =>
        this.callable.set(name, make),
      ...this.viewRegistry(),
    });
    global.expo = Object.assign(toScript({}) as object, this.expo, {
      modules: modules((name) => this.expoModule(name)),
      uuidv4: () => crypto.randomUUID(),
      getViewConfig: () => toScript({ validAttributes: {}, directEventTypes: {} }),
      expoModulesCoreVersion: toScript({ version: '57.0.0', major: 57, minor: 0, patch: 0 }),
    });
  }

  start(source: string): void {
    this.watchModules();
    this.engine.enter(() => void this.engine.run(source, 'app.js'));
    const registry = this.engine.global.RN$AppRegistry as Record<string, Call>;
    const root = { rootTag: 1, initialProps: {}, fabric: true };
    this.engine.enter(() => void registry.runApplication?.('main', this.bridge.toScript(root)));
  }

  /** An export of the app's modules by its name, once one has run. */
  private exported(name: string): unknown {
    const [one, ...others] = new Set(
      this.exports.filter((all) => Object.hasOwn(all, name)).map((all) => Reflect.get(all, name)),
    );
    if (one === undefined) throw new Error(`Nothing that has run exports ${name}`);
    if (others.length > 0) throw new Error(`Several modules export ${name}`);
    return one;
  }

  /** React has something left to do. */
  get isDrawing() {
    return this.tasks > 0;
  }

  /** Runs a file in the app, once. What it imports are the app's own modules, as they have run there. */
  load(path: string): Record<string, Call> {
    const known = this.loaded.get(path);
    if (known) return known;
    const { code } = transformSync(readFileSync(path, 'utf8'), { loader: 'ts', format: 'cjs' });
    const app = new Proxy({}, { get: (_, name) => this.exported(String(name)) });
    const module = { exports: {} };
    const run = this.engine.run(`((module, require) => {${code}\n})`, path) as Call;
    run(module, () => app);
    this.loaded.set(path, module.exports);
    return module.exports;
  }

  private watchModules(): void {
    let define: Call | undefined;
    const { exports } = this;
    Object.defineProperty(this.engine.global, '__d', {
      get: () => define,
      set: (real: Call) => {
        define = (factory, ...rest) => {
          const watched = (...given: unknown[]) => {
            const result = (factory as Call)(...given);
            exports.push(Object(Object(given[4]).exports));
            return result;
          };
          return real(watched, ...rest);
        };
      },
    });
  }

  tell = (event: string, body?: unknown): void =>
    this.engine.enter(() => {
      const make = this.callable.get('RCTDeviceEventEmitter') as (() => Emitter) | undefined;
      make?.().emit?.(event, this.bridge.toScript(body));
    });

  tellFrom = (module: string, event: string, body?: unknown): void =>
    this.engine.enter(() => {
      const emitter = this.expoModule(module) as Emitter;
      emitter.emit?.(event, this.bridge.toScript(body));
    });

  /** A module as one or several of the parts play it. */
  private played(registry: keyof Part, name: string): Module {
    return Object.assign({}, ...this.parts.map(({ [registry]: all }) => all?.[name]));
  }

  private module(name: string): unknown {
    // It speaks of the renderer's own views.
    if (name === 'NativeDOMCxx') return this.screen.places;
    if (this.made.has(name)) return this.made.get(name);
    const real = this.natives.modules.get(name);
    const played = this.played('modules', name);
    if (!real && Object.keys(played).length === 0) return undefined;
    const nothing = [...(real?.functions ?? [])].map((one) => [
      one,
      real?.later.has(one) ? async () => null : () => undefined,
    ]);
    const { getConstants = () => ({}), ...rest } = played as { getConstants?: () => object };
    const listening = { addListener: () => {}, removeListeners: () => {} };
    const all = { ...listening, ...Object.fromEntries(nothing), ...rest, getConstants };
    const module = this.bridge.toScript({ ...getConstants(), ...all });
    this.made.set(name, module);
    return module;
  }

  private expoModule(name: string): unknown {
    const key = `expo ${name}`;
    if (this.made.has(key)) return this.made.get(key);
    const real = this.natives.expoModules.get(name);
    if (!real) return undefined;
    const module = new (this.expo.NativeModule as new () => Record<string, unknown>)();
    // By this name libraries know that it tells its events itself.
    module.__expo_module_name__ = name;
    for (const one of real.functions)
      module[one] = this.bridge.toScript(real.later.has(one) ? async () => null : () => undefined);
    for (const one of real.classes) module[one] ??= this.expo.SharedObject;
    for (const [one, value] of Object.entries(this.played('expoModules', name)))
      module[one] = this.bridge.toScript(value);
    this.made.set(key, module);
    return module;
  }

  private viewRegistry() {
    const { toScript } = this.bridge;
    // The one view whose library still describes itself in the old way.
    const video = {
      Manager: 'RTCVideoViewManager',
      NativeProps: {
        streamURL: 'NSString',
        mirror: 'BOOL',
        objectFit: 'NSString',
        zOrder: 'NSInteger',
        onDimensionsChange: 'BOOL',
      },
      bubblingEventTypes: {},
      directEventTypes: { topDimensionsChange: { registrationName: 'onDimensionsChange' } },
      Commands: {},
      Constants: {},
    };
    const legacy: Record<string, object> = { RTCVideoView: video };
    const events = { topLayout: { registrationName: 'onLayout' } };
    return {
      __nativeComponentRegistry__hasComponent: (name: string) =>
        this.natives.views.has(name) || /^(RCT|Android)/.test(name),
      RN$LegacyInterop_UIManager_getConstants: () => toScript(legacy),
      RN$LegacyInterop_UIManager_getConstantsForViewManager: (name: string) =>
        toScript(legacy[name] ?? null),
      RN$LegacyInterop_UIManager_getDefaultEventTypes: () =>
        toScript({ bubblingEventTypes: {}, directEventTypes: events }),
    };
  }

  /** Runs React's work, a piece at a time. */
  private scheduler() {
    interface Task {
      work: ((isLate: boolean) => unknown) | undefined;
    }
    const run = (task: Task) => {
      this.tasks += 1;
      setTimeout(() => {
        this.tasks -= 1;
        this.engine.enter(() => {
          const rest = task.work?.(false);
          if (typeof rest !== 'function') return;
          task.work = rest as Task['work'];
          run(task);
        });
      });
    };
    return {
      unstable_ImmediatePriority: 1,
      unstable_UserBlockingPriority: 2,
      unstable_NormalPriority: 3,
      unstable_LowPriority: 4,
      unstable_IdlePriority: 5,
      unstable_scheduleCallback: (_priority: number, work: Task['work']) => {
        const task = { work };
        run(task);
        return task;
      },
      unstable_cancelCallback: (task?: Task) => {
        if (task) task.work = undefined;
      },
      unstable_shouldYield: () => false,
      unstable_requestPaint: () => {},
      unstable_now: () => performance.now(),
      unstable_getCurrentPriorityLevel: () => 3,
    };
  }
}

const textEncoder = `(class TextEncoder {
  get encoding() { return 'utf-8'; }
  encode(text = '') {
    const bytes = unescape(encodeURIComponent(String(text)));
    return Uint8Array.from(bytes, (one) => one.charCodeAt(0));
  }
})`;
