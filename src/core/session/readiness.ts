import { showDecorations } from '../decorations/showDecorations';
import { EventBus } from '../EventBus';
import { session } from './state';

/** Each stores in the session what it loads. */
interface Loaders {
  getDefaultConfig(): Promise<unknown>;
  getLiveReward(): Promise<unknown>;
  getLiveCustomRewardSetting(): Promise<unknown>;
}

const LIMIT_MS = 5_000;
/** Nobody waits longer for the decorations alone. */
const DECORATIONS_MS = 1_000;

let tellReady = () => {};
const readiness = new Promise<void>((resolve) => {
  tellReady = resolve;
});
const beReady = () => {
  session.isFirebaseReady = true;
  tellReady();
};

let loading: Promise<unknown> | undefined;

/**
 * Loads the configuration and the decorations, once in a process. The session is ready when they are here or have
 * failed, a second after the configuration without them, and at the latest after five: no silent server keeps a member
 * on the launch view. What comes later is still taken over.
 */
export function loadSession(loaders: Loaders): Promise<unknown> {
  loading ??= load(loaders);
  return loading;
}

async function load({ getDefaultConfig, getLiveReward, getLiveCustomRewardSetting }: Loaders) {
  let isAnswered = false;
  // They need nothing of the configuration, and the member waits for all of it.
  const decorations = Promise.allSettled([getLiveReward(), getLiveCustomRewardSetting()]);
  EventBus.addListener('SkipFirebaseConfig', beReady);
  EventBus.addListener('FirebaseConfigIsReady', async () => {
    isAnswered = true;
    setTimeout(beReady, DECORATIONS_MS);
    await decorations;
    beReady();
    // A member who signed in meanwhile has neither badges nor default choices yet.
    if (session.user) await showDecorations();
  });
  setTimeout(beReady, LIMIT_MS);
  try {
    return await getDefaultConfig();
  } finally {
    if (!isAnswered) beReady();
  }
}

/** For whoever completes a sign-in. */
export async function waitForFirebaseReady(): Promise<true> {
  if (!session.isFirebaseReady) await readiness;
  return true;
}
