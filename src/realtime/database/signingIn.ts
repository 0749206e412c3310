import { loadFirebase } from './loadFirebase';

let signingIn: Promise<unknown> = Promise.resolve();

/** Makes requests to the live rooms' database wait for the end of a sign-in, even a failed one. */
export function holdUntil(signedIn: Promise<unknown>) {
  signingIn = signedIn.catch(() => {});
}

/** Requests before the sign-in would be refused for good. */
export const loadSignedIn = () => signingIn.then(loadFirebase);
