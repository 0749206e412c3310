import { VoiceTypeTags } from '@/auth/onboarding/VoiceTypeTags';
import { WantTargetLabel } from '@/auth/onboarding/WantTargetLabel';
import { entryOf } from '@/core/entryOf';
import type { User } from '@/models/User';

interface Sign {
  icon?: string;
  text: string;
  backgroundColor?: string;
}

/** The wanted kind of people. */
export const goalOf = ({ targetLabel }: Pick<User, 'targetLabel'>) =>
  targetLabel === 'all' ? undefined : entryOf<Sign>(WantTargetLabel, targetLabel);

/** The type of voice. Some replies have the whole tag, others its id. */
export const voiceOf = ({ voiceType }: Pick<User, 'voiceType'>) =>
  entryOf<Sign>(VoiceTypeTags, Object(voiceType).id ?? voiceType);
