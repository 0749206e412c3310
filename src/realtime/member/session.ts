import { followPresence } from '@/core/session/followPresence';
import { forgetAtLogout } from '@/core/session/forget';
import { setServiceClock } from '@/core/time/serviceClock';
import type { User } from '@/models/User';
import { untilLoaded } from '@/platform/launch/untilLoaded';
import { loadFirebase } from '../database/loadFirebase';
import { Place, type Stop } from '../database/Place';
import { holdUntil } from '../database/signingIn';
import { listenToCallEvents } from './callEvents';
import { keepPresence } from './keepPresence';

interface MemberSession {
  readonly database: Place;
  readonly stops: Stop[];
}

let current: MemberSession | undefined;

const PAUSE_MS = 5_000;

async function untilOnline(action: () => Promise<void>): Promise<void> {
  for (;;) {
    try {
      return await action();
    } catch (error) {
      if (Object(error).code !== 'auth/network-request-failed') throw error;
      await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
    }
  }
}

/** They follow each other: of two at the same time, the one that is answered last would count. */
let signIns: Promise<unknown> = Promise.resolve();

async function signInAs(mine: MemberSession, user: User) {
  const { signIn, signOut } = await untilLoaded(loadFirebase);
  await untilOnline(async () => {
    if (current === mine) await signIn(user.firebaseToken ?? '');
  });
  if (!current) await signOut();
}

/** Signs in to the realtime database. Without it the member has neither presence nor call events from there. */
export async function login(user: User): Promise<void> {
  const mine: MemberSession = { database: new Place(user.getFirebaseDatabaseURL()), stops: [] };
  end();
  current = mine;
  const signedIn = signIns.then(() => signInAs(mine, user));
  signIns = signedIn.catch(() => {});
  holdUntil(signedIn);
  try {
    await signedIn;
  } catch {
    return;
  }
  if (current !== mine) return;
  const { database, stops } = mine;
  stops.push(
    listenToCallEvents(database.child('users', String(user.id), 'callEvents')),
    keepPresence(user, database),
    // Each connection says anew how far the phone's clock is off.
    database
      .child('.info/serverTimeOffset')
      .listen((ahead) => setServiceClock(Date.now() + Number(ahead))),
    followPresence((isPresent) => void database.setOnline(isPresent)),
  );
}

/** The member is offline at once, not only when the device drops its connection. */
export async function signOut(): Promise<void> {
  const database = end();
  if (!database) return;
  await database.setOnline(false);
  const { signOut } = await loadFirebase();
  await signOut();
}

forgetAtLogout(signOut);

/** The library renews an expired token by itself. */
export async function getIdToken(): Promise<string> {
  const { idToken } = await loadFirebase();
  const token = await idToken();
  if (!token) throw new Error('Nobody is signed in to the database');
  return token;
}

function end() {
  const ended = current;
  current = undefined;
  for (const stop of ended?.stops ?? []) stop();
  return ended?.database;
}
