import { VoiceTypeTags } from '@/auth/onboarding/VoiceTypeTags';
import { WantTargetLabel } from '@/auth/onboarding/WantTargetLabel';
import { entryOf } from '@/core/entryOf';
import type { User } from '@/models/User';

interface Sign {
  icon?: string;
  text: string;
  backgroundColor?: string;
}

/** Whom the member hopes to meet. */
export const goalOf = ({ targetLabel }: Pick<User, 'targetLabel'>) =>
  targetLabel === 'all' ? undefined : entryOf<Sign>(WantTargetLabel, targetLabel);

/** How their voice sounds. Some answers have the whole tag, others its id. */
export const voiceOf = ({ voiceType }: Pick<User, 'voiceType'>) =>
  entryOf<Sign>(VoiceTypeTags, Object(voiceType).id ?? voiceType);
