import { VoiceTypeTags } from '@/auth/onboarding/VoiceTypeTags';
import { WantTargetLabel } from '@/auth/onboarding/WantTargetLabel';
import type { User } from '@/models/User';

interface Sign {
  icon?: string;
  text: string;
  backgroundColor?: string;
}

const entryOf = (table: Readonly<Record<string, Sign>>, id = ''): Sign | undefined =>
  Object.hasOwn(table, id) ? table[id] : undefined;

/** Whom the member hopes to meet. */
export const goalOf = ({ targetLabel }: Pick<User, 'targetLabel'>) =>
  targetLabel === 'all' ? undefined : entryOf(WantTargetLabel, targetLabel);

/** How their voice sounds. Some answers have the whole tag, others its id. */
export const voiceOf = ({ voiceType }: Pick<User, 'voiceType'>) =>
  entryOf(VoiceTypeTags, Object(voiceType).id ?? voiceType);
