import { appState, onAppState } from '@/platform/appState';
import { watchCallState } from './callState';
import { liveRoom } from './liveRoom';
import { isTalking } from './talking';

const isPresent = () => appState() !== 'background' || isTalking();

/**
 * Tells whether the member can be reached through the app: they see it, or talk or listen in the background. Otherwise
 * the service has to send notifications. The answer ends it.
 */
export function followPresence(tell: (isPresent: boolean) => void): () => void {
  let told: boolean | undefined;
  let hasEnded = false;
  function look() {
    const now = isPresent();
    if (hasEnded || now === told) return;
    told = now;
    tell(now);
  }
  // Whatever else a change brings about goes first: it may still have something to say to the service.
  const follow = () => queueMicrotask(look);
  const subscription = onAppState(follow);
  const stops = [watchCallState(follow), liveRoom.watch(follow)];
  follow();
  return () => {
    hasEnded = true;
    subscription.remove();
    for (const stop of stops) stop();
  };
}
