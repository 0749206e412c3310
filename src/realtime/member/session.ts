/*
 * Keeps at most one member session on the realtime database. A login replaces `current`, waits its
 * turn to sign in, and only then starts the listeners for calls, presence and time, whose stops it
 * stores in the session. After each wait it compares `current` with its own session, so a login
 * overtaken by another login or a sign-out starts nothing.
 */
import { followPresence } from '@/core/session/followPresence';
import { forgetAtLogout } from '@/core/session/forget';
import type { User } from '@/models/User';
import { untilLoaded } from '@/platform/launch/untilLoaded';
import { loadFirebase } from '../database/loadFirebase';
import { Place, type Stop } from '../database/Place';
import { holdUntil } from '../database/signingIn';
import { listenToCallEvents } from './callEvents';
import { followTime } from './followTime';
import { keepPresence } from './keepPresence';

interface MemberSession {
  readonly database: Place;
  readonly stops: Stop[];
}

let current: MemberSession | undefined;

const PAUSE_MS = 5_000;

/**
 * Repeats the action every five seconds for as long as the network fails. Other errors go to the
 * caller at once.
 */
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

/** One after the other, since of two parallel sign-ins the last answer would win. */
let signIns: Promise<unknown> = Promise.resolve();

async function signInAs(mine: MemberSession, user: User) {
  const { signIn, signOut } = await untilLoaded(loadFirebase);
  // The check runs before each attempt: an overtaken sign-in thus ends its retries and lets the
  // next in the queue begin.
  await untilOnline(async () => {
    if (current === mine) await signIn(user.firebaseToken ?? '');
  });
  // The member signed out while the sign-in was under way. After a newer login this is not needed,
  // as its own sign-in follows in the queue.
  if (!current) await signOut();
}

/** Signs in to the realtime database. Without it there is neither presence nor call events. */
export async function login(user: User): Promise<void> {
  const mine: MemberSession = { database: new Place(user.getFirebaseDatabaseURL()), stops: [] };
  end();
  current = mine;
  const signedIn = signIns.then(() => signInAs(mine, user));
  // The queue goes on after a failure; otherwise one refused sign-in would block all later ones.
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
    followTime(user, database),
    followPresence((isPresent) => void database.setOnline(isPresent)),
  );
}

/** Signs out at once, before the device's connection drops. */
export async function signOut(): Promise<void> {
  // Ending first stops the listeners and makes a login under way stale. Without a session there is
  // nothing to sign out.
  const database = end();
  if (!database) return;
  await database.setOnline(false);
  const { signOut } = await loadFirebase();
  await signOut();
}

forgetAtLogout(signOut);

/** The library itself renews expired tokens. */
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
