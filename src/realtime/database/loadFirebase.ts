type Firebase = typeof import('./firebase');

let loading: Promise<Firebase> | undefined;

/** Loads Firebase when it is first needed, since it is large and the first screen does without it. */
export function loadFirebase(): Promise<Firebase> {
  loading ??= import('./firebase').catch((error) => {
    // The next use tries again.
    loading = undefined;
    throw error;
  });
  return loading;
}
