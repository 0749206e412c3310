/*
 * Lets a script inside the engine and classes on the Node side use each other's values. Plain data
 * is rebuilt on the way over by toScript or toNative, which recurse through lists and records.
 * Native objects aren't copied: each is paired with one script object, so a round trip gives back
 * the same one. Calls on the script's half lead through callMember to the native half, and events
 * return through emit.
 */
import { isAnyArrayBuffer } from 'node:util/types';
import type { Engine } from './engine/Engine';

type Call = (...given: unknown[]) => unknown;

interface Makers {
  readonly list: () => unknown[];
  readonly record: () => Record<string, unknown>;
  readonly bytes: (length: number) => Uint8Array;
  readonly error: (message: string) => Error;
  readonly promise: (run: (resolve: Call, reject: Call) => void) => Promise<unknown>;
  readonly nativeClass: (
    base: unknown,
    make: Call,
    call: Call,
    methods: readonly string[],
    properties: readonly string[],
  ) => unknown;
}

/**
 * Kept as text because the engine evaluates it: functions written here would make Node's lists and
 * errors instead. The outer parentheses make the braces an object, not a block.
 */
const makers = `({
  list: () => [],
  record: () => ({}),
  bytes: (length) => new Uint8Array(length),
  error: (message) => new Error(message),
  promise: (run) => new Promise(run),
  nativeClass(base, make, call, methods, properties) {
    class Native extends base {
      constructor(...given) {
        super();
        make(this, given);
      }
    }
    for (const name of methods)
      Native.prototype[name] = function (...given) { return call(this, name, given); };
    for (const name of properties)
      Object.defineProperty(Native.prototype, name, {
        configurable: true,
        get() { return call(this, 'get ' + name, []); },
        set(value) { call(this, 'set ' + name, [value]); },
      });
    return Native;
  },
})`;

/**
 * The native half of an object that the script holds, such as a player. The script sees its methods, and what is declared
 * with `get` or `accessor`.
 */
export abstract class NativeObject {
  /** Set by the bridge: tells the script's half. */
  emit: (event: string, ...payload: unknown[]) => void = () => {};
}

type NativeClass = new (...given: never[]) => NativeObject;

const isClass = (value: unknown): value is NativeClass =>
  typeof value === 'function' && value.prototype instanceof NativeObject;

/**
 * Carries values between the phone's script and its native side. Both have lists, records and promises of their own: what
 * came over as it is would offer the script built-ins that its engine doesn't have.
 */
export class Bridge {
  private readonly make: Makers;
  /**
   * These two maps mirror each other and are filled together in join. Being weak, they let a pair
   * go once neither half is held elsewhere.
   */
  private readonly natives = new WeakMap<object, NativeObject>();
  private readonly scripts = new WeakMap<NativeObject, object>();
  private readonly classes = new Map<NativeClass, unknown>();

  constructor(
    private readonly engine: Engine,
    /** The script's base class for classes of the native side. */
    private readonly sharedObject: () => unknown,
  ) {
    this.make = engine.run(makers) as Makers;
  }

  toScript = (value: unknown): unknown => {
    // Must come before the test for functions: a class is one too, and would be wrapped as
    // something to call without new.
    if (isClass(value)) return this.classFor(value);
    if (typeof value === 'function')
      return (...given: unknown[]) => this.answer(() => value(...given.map(this.toNative)));
    if (typeof value !== 'object' || value === null) return value;
    if (value instanceof NativeObject) return this.scriptOf(value);
    if (value instanceof Promise) return this.promiseOf(value);
    if (value instanceof Error) return Object.assign(this.make.error(value.message), { ...value });
    // Copied, so later writes on one side don't show on the other; toNative instead gives a view
    // of the script's memory.
    if (value instanceof Uint8Array) {
      const bytes = this.make.bytes(value.length);
      bytes.set(value);
      return bytes;
    }
    if (Array.isArray(value)) {
      const list = this.make.list();
      for (const one of value) list.push(this.toScript(one));
      return list;
    }
    // Objects that don't descend from Node's Object, such as the script's own records, pass
    // unchanged.
    if (!(value instanceof Object)) return value;
    const record = this.make.record();
    for (const [name, one] of Object.entries(value)) {
      if (one !== undefined) record[name] = this.toScript(one);
    }
    return record;
  };

  /** Converts the script's values. Its functions are called later, when the phone has something to tell. */
  toNative = (value: unknown): unknown => {
    if (typeof value === 'function')
      return (...told: unknown[]) => this.engine.enter(() => value(...told.map(this.toScript)));
    if (typeof value !== 'object' || value === null) return value;
    // Comes before the other cases, or a native object would be copied as a record of its fields.
    const native = this.natives.get(value);
    if (native) return native;
    if (isAnyArrayBuffer(value)) return new Uint8Array(value);
    // Offset and length matter: three 16-bit numbers that start at byte 4 of a larger buffer
    // become the 6 bytes from there, not the whole buffer.
    if (ArrayBuffer.isView(value))
      return new Uint8Array(value.buffer, value.byteOffset, value.byteLength);
    if (Array.isArray(value)) return [...value].map(this.toNative);
    return Object.fromEntries(
      Object.entries(value).map(([name, one]) => [name, this.toNative(one)]),
    );
  };

  private answer(call: () => unknown): unknown {
    try {
      return this.toScript(call());
    } catch (error) {
      throw this.toScript(error);
    }
  }

  private promiseOf(value: Promise<unknown>): unknown {
    return this.make.promise((resolve, reject) => {
      value.then(
        (result) => this.engine.enter(() => resolve(this.toScript(result))),
        (error) => this.engine.enter(() => reject(this.toScript(error))),
      );
    });
  }

  private join(script: object, native: NativeObject): void {
    this.natives.set(script, native);
    this.scripts.set(native, script);
    const { emit } = script as { emit: Call };
    // Until this is set emit does nothing, so what a native constructor tells while it runs goes
    // nowhere.
    native.emit = (...told) =>
      this.engine.enter(() => void emit.apply(script, told.map(this.toScript)));
  }

  private scriptOf(native: NativeObject): unknown {
    const known = this.scripts.get(native);
    if (known) return known;
    const made = this.classFor(native.constructor as NativeClass) as { prototype: object };
    // Made without running the constructor, which would call back and build a second native half.
    const script = Object.create(made.prototype) as object;
    this.join(script, native);
    return script;
  }

  private classFor(native: NativeClass): unknown {
    // One script class for each native class, so instanceof holds however an object was made.
    const known = this.classes.get(native);
    if (known) return known;
    const members = membersOf(native);
    const made = this.make.nativeClass(
      this.sharedObject(),
      (script, given) => {
        const values = (given as unknown[]).map(this.toNative) as never[];
        this.join(script as object, new native(...values));
      },
      (script, name, given) => this.callMember(script as object, String(name), given as unknown[]),
      members.filter(([, { value }]) => typeof value === 'function').map(([name]) => name),
      members.filter(([, { get }]) => get).map(([name]) => name),
    );
    this.classes.set(native, made);
    return made;
  }

  private callMember(script: object, name: string, given: unknown[]): unknown {
    // Without a native half this is an empty object: reading "volume" gives undefined, and calling
    // "play" throws a TypeError that answer converts.
    const native = Object(this.natives.get(script));
    // "set volume" splits into "set" and "volume". A method such as "play" has no space, so kind
    // holds the whole name and property goes unused.
    const [kind, property = ''] = name.split(' ');
    return this.answer(() => {
      if (kind === 'get') return native[property];
      const values = given.map(this.toNative);
      if (kind !== 'set') return native[name](...values);
      native[property] = values[0];
      return undefined;
    });
  }
}

/** Methods and properties of the class and of those that it is made from. */
function membersOf(native: NativeClass): [string, PropertyDescriptor][] {
  const members = new Map<string, PropertyDescriptor>();
  // Climbs from the class itself and stops short of NativeObject, so an override is found first
  // and wins. Methods that TypeScript marks private are on the prototype too, and are offered with
  // the rest.
  for (let at = native.prototype; at !== NativeObject.prototype; at = Object.getPrototypeOf(at))
    for (const [name, member] of Object.entries(Object.getOwnPropertyDescriptors(at)))
      if (name !== 'constructor' && !members.has(name)) members.set(name, member);
  return [...members];
}
