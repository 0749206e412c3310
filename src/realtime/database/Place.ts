import type { DatabaseReference, DataSnapshot, Unsubscribe } from 'firebase/database';
import { loadFirebase } from './loadFirebase';

type Firebase = Awaited<ReturnType<typeof loadFirebase>>;
export type Stop = () => void;

/** In a written value it stands for the database's own time. */
export const SERVER_TIME = { '.sv': 'timestamp' };

/** So much may be said while the connection is lost, and is heard all the same. */
const MOST_MISSED = 50;

/** What a record looks like on the wire: without unset properties, which the database refuses. */
const plain = (value: unknown) => JSON.parse(JSON.stringify(value ?? null));

/** Listeners are not told that they may not read a place: it then looks empty, as it does offline. */
const ignoreRefusal = () => {};

/**
 * A place in one of the realtime databases. What is asked of places happens in the order in which it was asked,
 * also while Firebase is still being loaded.
 */
export class Place {
  constructor(
    private readonly address: string,
    private readonly path = '',
    private readonly load = loadFirebase,
  ) {}

  child = (...keys: (string | number)[]) =>
    new Place(this.address, [this.path, ...keys].join('/'), this.load);

  /** Waits for a connection when there is none. */
  read = () =>
    new Promise<unknown>((resolve, reject) => {
      this.use((firebase, ref) => {
        firebase.onValue(ref, (value) => resolve(value.val()), reject, { onlyOnce: true });
      }).catch(reject);
    });

  set = (value: unknown) => this.use(({ set }, ref) => set(ref, plain(value)));
  /** Leaves all other children alone. */
  update = (children: object) => this.use(({ update }, ref) => update(ref, plain(children)));
  remove = () => this.set(null);
  /** Adds a child under a key that sorts after the earlier ones. */
  push = (value: unknown) =>
    this.use(async ({ push }, ref) => {
      await push(ref, plain(value));
    });

  /**
   * Computes the new value from the newest one, as often as others come between; undefined leaves it as it is.
   * Listeners hear the result when the database has it, never a guess.
   */
  change = <T>(next: (value: T | null) => unknown) =>
    this.use(async ({ runTransaction }, ref) => {
      const apply = (value: T | null) => {
        const result = next(value);
        // The first value is a guess. Written back instead of given up, it is compared with the real one.
        return plain(result === undefined ? value : result);
      };
      await runTransaction(ref, apply, { applyLocally: false });
    });

  /** Has the database write a value itself when the connection drops. */
  setOnDrop = (value: unknown) =>
    this.use(({ onDisconnect }, ref) => onDisconnect(ref).set(plain(value)));

  listen = (heard: (value: unknown) => void) =>
    this.attach(({ onValue }, ref) => onValue(ref, (value) => heard(value.val()), ignoreRefusal));

  /**
   * Hears the same as a way to read single children, which spares the others. An empty place says nothing. Those that
   * only grow are left out: whoever listens would load and keep all of them.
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

  /** Hears the children that are there in the order of their keys, then every new one. */
  listenToAdded = (heard: (value: unknown, key: string) => void) =>
    this.attach(({ onChildAdded }, ref) =>
      onChildAdded(ref, (child) => heard(child.val(), child.key ?? ''), ignoreRefusal),
    );

  /** Takes the whole database off the line, whatever place it is asked of, or back on it. */
  setOnline = (online: boolean) => this.use(({ setOnline }) => setOnline(this.address, online));

  /**
   * Hears the child that is there under the last key, then every new one. Only the newest are loaded and kept, however
   * many there are.
   */
  listenToNewest = (heard: (value: unknown, key: string) => void) =>
    this.attach(({ onChildAdded, onValue, newestOf }, ref) => {
      const newest = newestOf(ref, MOST_MISSED);
      const tell = (child: DataSnapshot) => heard(child.val(), child.key ?? '');
      /** One of them is added again when the database takes back a later one. */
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
    // Most writes are not waited for, and a refused one changes nothing for its sender.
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
