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

// Refused writes are the callers' to judge, and the paths in the library's warnings name members.
setLogLevel('silent');

// Without this, one failed connection makes the client try older transports before it comes back.
forceWebSockets();

const app = initializeApp({
  apiKey: settings.FIREBASE_API_KEY,
  authDomain: settings.FIREBASE_AUTH_DOMAIN,
  databaseURL: settings.FIREBASE_DATABASE_URL,
  storageBucket: settings.FIREBASE_STORAGE_BUCKET,
});

// Every start of the app signs in with the token of its session, so nothing is kept on the device.
const auth = initializeAuth(app, { persistence: inMemoryPersistence });
if (settings.FIREBASE_AUTH_URL) {
  connectAuthEmulator(auth, settings.FIREBASE_AUTH_URL, { disableWarnings: true });
}

export const signIn = (customToken: string) => signInWithCustomToken(auth, customToken);
export const signOut = () => signOutOf(auth);
/** The library renews an expired token by itself. */
export const idToken = () => auth.currentUser?.getIdToken();

/** Whether each database is to be on the line. */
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

// On phones the library would go on listening to what the last network had connected.
onNetworkReturn((isOther) => {
  for (const [database, online] of isWanted) {
    if (!isOther || !online) continue;
    goOffline(database);
    goOnline(database);
  }
});

export const refTo = (address: string, path: string) => ref(databaseAt(address), path || undefined);

/** The children under the last keys. */
export const newestOf = (place: DatabaseReference, count: number) =>
  query(place, orderByKey(), limitToLast(count));
/** The children whose keys lie between these two, or beyond the only one. */
export const between = (place: DatabaseReference, after?: string, before?: string) =>
  query(
    place,
    orderByKey(),
    ...(after ? [startAfter(after)] : []),
    ...(before ? [endBefore(before)] : []),
  );
