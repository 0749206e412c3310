import { watchCallState } from './callState';
import { isInLiveRoom, liveRoom } from './liveRoom';
import { session } from './state';

const { Matching, Calling, Ringing } = session.CallState;
const talks: readonly number[] = [Matching, Calling, Ringing];

/** Whether there is somebody whom the member hears or is about to hear. */
export const isTalking = (): boolean => talks.includes(session.callState) || isInLiveRoom();

/** Tells when that begins, which is before the first voice comes, and when it is over. */
export function watchTalking(tell: (isTalking: boolean) => void): void {
  let told = isTalking();
  const follow = () => {
    if (told === isTalking()) return;
    told = !told;
    tell(told);
  };
  watchCallState(follow);
  liveRoom.watch(follow);
}
