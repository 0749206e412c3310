import { Strings } from '@/i18n/Strings';
import { backgroundVoice } from '@/platform/backgroundVoice';
import { watchCallState } from './callState';
import { isTalking } from './followPresence';
import { liveRoom } from './liveRoom';

/**
 * Keeps the phone from silencing a talk that the member does not look at. It begins before the voices do: whoever locks
 * the phone while it still rings at the other end is heard as well.
 */
export function followVoice(): void {
  let isKept = false;
  const follow = () => {
    if (isKept === isTalking()) return;
    isKept = !isKept;
    if (isKept) backgroundVoice.begin(Strings.inVoice, Strings.voiceNotices);
    else backgroundVoice.end();
  };
  watchCallState(follow);
  liveRoom.watch(follow);
}
