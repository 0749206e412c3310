import { initializeApp, setLogLevel } from 'firebase/app';
import {
  connectAuthEmulator,
  initializeAuth,
  inMemoryPersistence,
  signInWithCustomToken,
  signOut as signOutOf,
} from 'firebase/auth';
import {
  type Database,
  type DatabaseReference,
  endBefore,
  forceWebSockets,
  getDatabase,
  goOffline,
  goOnline,
  limitToLast,
  orderByKey,
  query,
  ref,
  startAfter,
} from 'firebase/database';
import { settings } from '@/core/settings';
import { onNetworkReturn } from '@/platform/network';

export {
  onChildAdded,
  onDisconnect,
  onValue,
  push,
  runTransaction,
  set,
  update,
} from 'firebase/database';

// The callers handle refused writes, and the library's warnings contain members' ids.
setLogLevel('silent');

// Without this, one failed connection makes the client try older transports before it comes back.
forceWebSockets();

const app = initializeApp({
  apiKey: settings.FIREBASE_API_KEY,
  authDomain: settings.FIREBASE_AUTH_DOMAIN,
  databaseURL: settings.FIREBASE_DATABASE_URL,
  storageBucket: settings.FIREBASE_STORAGE_BUCKET,
});

// Nothing is stored, since every start signs in with the session's token.
const auth = initializeAuth(app, { persistence: inMemoryPersistence });
if (settings.FIREBASE_AUTH_URL) {
  connectAuthEmulator(auth, settings.FIREBASE_AUTH_URL, { disableWarnings: true });
}

export const signIn = (customToken: string) => signInWithCustomToken(auth, customToken);
export const signOut = () => signOutOf(auth);
/** The library itself renews expired tokens. */
export const idToken = () => auth.currentUser?.getIdToken();

/** Whether each database should be connected. */
const isWanted = new Map<Database, boolean>();

function databaseAt(address: string): Database {
  const database = getDatabase(app, address);
  if (!isWanted.has(database)) isWanted.set(database, true);
  return database;
}

export function setOnline(address: string, online: boolean): void {
  const database = databaseAt(address);
  isWanted.set(database, online);
  (online ? goOnline : goOffline)(database);
}

// On phones the library would stay on the previous network's connection.
onNetworkReturn((isOther) => {
  for (const [database, online] of isWanted) {
    if (!isOther || !online) continue;
    goOffline(database);
    goOnline(database);
  }
});

export const refTo = (address: string, path: string) => ref(databaseAt(address), path || undefined);

/** The children with the last keys. */
export const newestOf = (place: DatabaseReference, count: number) =>
  query(place, orderByKey(), limitToLast(count));
/** The children with keys between these two, or on one side of a single one. */
export const between = (place: DatabaseReference, after?: string, before?: string) =>
  query(
    place,
    orderByKey(),
    ...(after ? [startAfter(after)] : []),
    ...(before ? [endBefore(before)] : []),
  );
