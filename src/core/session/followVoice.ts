import { Strings } from '@/i18n/Strings';
import { backgroundVoice } from '@/platform/backgroundVoice';
import { watchTalking } from './talking';

/** Keeps the phone from silencing a talk that the member does not look at, also while it still rings at the other end. */
export const followVoice = (): void =>
  watchTalking((isTalking) =>
    isTalking
      ? backgroundVoice.begin(Strings.inVoice, Strings.voiceNotices)
      : backgroundVoice.end(),
  );
