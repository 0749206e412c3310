import type { DatabaseReference, DataSnapshot, Unsubscribe } from 'firebase/database';
import { loadFirebase } from './loadFirebase';

type Firebase = Awaited<ReturnType<typeof loadFirebase>>;
export type Stop = () => void;

/** Replaced by the database's time in written values. */
export const SERVER_TIME = { '.sv': 'timestamp' };

/** The most messages that are caught up after a lost connection. */
const MOST_MISSED = 50;

/** Removes unset properties, which the database refuses. */
const plain = (value: unknown) => JSON.parse(JSON.stringify(value ?? null));

/** Without permission to read a place, it looks empty, as it does offline. */
const ignoreRefusal = () => {};

/**
 * A path in one of the realtime databases. Operations run in the order of their calls, even while Firebase is still
 * loading.
 */
export class Place {
  constructor(
    private readonly address: string,
    private readonly path = '',
    private readonly load = loadFirebase,
  ) {}

  child = (...keys: (string | number)[]) =>
    new Place(this.address, [this.path, ...keys].join('/'), this.load);

  /** Waits for the connection when offline. */
  read = () =>
    new Promise<unknown>((resolve, reject) => {
      this.use((firebase, ref) => {
        firebase.onValue(ref, (value) => resolve(value.val()), reject, { onlyOnce: true });
      }).catch(reject);
    });

  set = (value: unknown) => this.use(({ set }, ref) => set(ref, plain(value)));
  /** Keeps all other children. */
  update = (children: object) => this.use(({ update }, ref) => update(ref, plain(children)));
  remove = () => this.set(null);
  /** Adds a child with a key after all earlier ones. */
  push = (value: unknown) =>
    this.use(async ({ push }, ref) => {
      await push(ref, plain(value));
    });

  /**
   * Computes the new value from the current one, and again if others change it meanwhile; undefined keeps it. Listeners
   * get only the confirmed result.
   */
  change = <T>(next: (value: T | null) => unknown) =>
    this.use(async ({ runTransaction }, ref) => {
      const apply = (value: T | null) => {
        const result = next(value);
        // The first value is local. If it is returned, the database compares it with the real one.
        return plain(result === undefined ? value : result);
      };
      await runTransaction(ref, apply, { applyLocally: false });
    });

  /** Lets the database write a value when the connection drops. */
  setOnDrop = (value: unknown) =>
    this.use(({ onDisconnect }, ref) => onDisconnect(ref).set(plain(value)));

  listen = (heard: (value: unknown) => void) =>
    this.attach(({ onValue }, ref) => onValue(ref, (value) => heard(value.val()), ignoreRefusal));

  /**
   * Listens to the place, and passes a function that reads single children. An empty place is not reported. `without`
   * names growing lists, which would otherwise be loaded and kept completely.
   */
  watch = (heard: (read: (child: string) => unknown) => void, without: readonly string[]) =>
    this.attach(({ onValue, between }, ref) => {
      const edges = [...without].sort();
      const parts: DataSnapshot[] = [];
      const read = (child: string) => {
        const part = parts.find((one) => one.hasChild(child));
        return part?.child(child).val();
      };
      const stops = [undefined, ...edges].map((edge, i) =>
        onValue(
          between(ref, edge, edges[i]),
          (part) => {
            parts[i] = part;
            const isWhole = Object.keys(parts).length > edges.length;
            if (isWhole && parts.some((one) => one.exists())) heard(read);
          },
          ignoreRefusal,
        ),
      );
      return () => {
        for (const stop of stops) stop();
      };
    });

  /** Reports the existing children in the order of their keys, then every new one. */
  listenToAdded = (heard: (value: unknown, key: string) => void) =>
    this.attach(({ onChildAdded }, ref) =>
      onChildAdded(ref, (child) => heard(child.val(), child.key ?? ''), ignoreRefusal),
    );

  /** Disconnects the whole database, or connects it again. */
  setOnline = (online: boolean) => this.use(({ setOnline }) => setOnline(this.address, online));

  /** Reports the last existing child, then every new one. Only the newest are loaded and kept. */
  listenToNewest = (heard: (value: unknown, key: string) => void) =>
    this.attach(({ onChildAdded, onValue, newestOf }, ref) => {
      const newest = newestOf(ref, MOST_MISSED);
      const tell = (child: DataSnapshot) => heard(child.val(), child.key ?? '');
      /** When a later child is removed, the database reports an old one as added. */
      let old: ReadonlySet<string> | undefined;
      const stopStarting = onValue(
        newest,
        (all) => {
          const there: DataSnapshot[] = [];
          all.forEach((child) => void there.push(child));
          old = new Set(there.map(({ key }) => key ?? ''));
          for (const child of there.slice(-1)) tell(child);
        },
        ignoreRefusal,
        { onlyOnce: true },
      );
      const stop = onChildAdded(
        newest,
        (child) => {
          if (old && !old.has(child.key ?? '')) tell(child);
        },
        ignoreRefusal,
      );
      return () => {
        stopStarting();
        stop();
      };
    });

  private use<T>(action: (firebase: Firebase, ref: DatabaseReference) => T) {
    const done = this.load().then((firebase) =>
      action(firebase, firebase.refTo(this.address, this.path)),
    );
    // Most callers don't wait for their writes, and need no error.
    done.catch(ignoreRefusal);
    return done;
  }

  private attach(action: (firebase: Firebase, ref: DatabaseReference) => Unsubscribe): Stop {
    let stopped = false;
    let detach: Unsubscribe | undefined;
    this.use((firebase, ref) => {
      if (!stopped) detach = action(firebase, ref);
    });
    return () => {
      stopped = true;
      detach?.();
    };
  }
}
