import { loadFirebase } from './loadFirebase';

let signingIn: Promise<unknown> = Promise.resolve();

/** What is asked of the live rooms' database from now on waits for the end of this sign-in, also for a failed one. */
export function holdUntil(signedIn: Promise<unknown>) {
  signingIn = signedIn.catch(() => {});
}

/** The database refuses for good what is asked of it before the member is signed in. */
export const loadSignedIn = () => signingIn.then(loadFirebase);
