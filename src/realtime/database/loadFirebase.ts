type Firebase = typeof import('./firebase');

let loading: Promise<Firebase> | undefined;

/** Firebase is large and nothing on the first screen needs it: it is loaded when a database is first used. */
export function loadFirebase(): Promise<Firebase> {
  loading ??= import('./firebase').catch((error) => {
    // The next use tries again.
    loading = undefined;
    throw error;
  });
  return loading;
}
