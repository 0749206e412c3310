import type { DatabaseReference, DataSnapshot, Unsubscribe } from 'firebase/database';
import { loadFirebase } from './loadFirebase';

type Firebase = Awaited<ReturnType<typeof loadFirebase>>;
export type Stop = () => void;

/** In a written value it stands for the database's own time. */
export const SERVER_TIME = { '.sv': 'timestamp' };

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

  /** Hears the same as a way to read single children, which spares the others. An empty place says nothing. */
  watch = (heard: (read: (child: string) => unknown) => void) =>
    this.attach(({ onValue }, ref) =>
      onValue(
        ref,
        (value) => {
          if (value.exists()) heard((child) => value.child(child).val() ?? undefined);
        },
        ignoreRefusal,
      ),
    );

  /** Hears the children that are there in the order of their keys, then every new one. */
  listenToAdded = (heard: (value: unknown, key: string) => void) =>
    this.attach(({ onChildAdded }, ref) =>
      onChildAdded(ref, (child) => heard(child.val(), child.key ?? ''), ignoreRefusal),
    );

  /** Takes the whole database off the line, whatever place it is asked of, or back on it. */
  setOnline = (online: boolean) =>
    this.use(({ goOnline, goOffline, databaseAt }) =>
      (online ? goOnline : goOffline)(databaseAt(this.address)),
    );

  /**
   * Hears the child that is there under the last key, then every new one.
   * Something has to listen above: only then it is known which children are there.
   */
  listenToNewest = (heard: (value: unknown, key: string) => void) =>
    this.attach(({ onChildAdded }, ref) => {
      const tell = (child: DataSnapshot) => heard(child.val(), child.key ?? '');
      const there: DataSnapshot[] = [];
      let isStarting = true;
      const stop = onChildAdded(
        ref,
        (child) => {
          if (isStarting) there.push(child);
          else tell(child);
        },
        ignoreRefusal,
      );
      isStarting = false;
      for (const child of there.slice(-1)) tell(child);
      return stop;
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
