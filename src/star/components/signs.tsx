/*
 * Turns two fields of a member into chips: the wanted kind of people and the type of voice. Each
 * value is looked up in an onboarding table, and one that the table lacks gives no chip.
 */
import { type VoiceTypeId, VoiceTypeTags } from '@/auth/onboarding/VoiceTypeTags';
import { type WantTargetId, WantTargetLabel } from '@/auth/onboarding/WantTargetLabel';
import type { User } from '@/models/User';
import { Chip } from '@/ui/Chip';

/**
 * Looks at own keys only, so an inherited name such as 'toString' is no match. It also narrows the
 * id to a key of the table.
 */
const has = <K extends string>(table: Record<K, unknown>, id = ''): id is K =>
  Object.hasOwn(table, id);

/** Whom the member hopes to meet. */
export const goalOf = ({ targetLabel }: Pick<User, 'targetLabel'>) =>
  has<WantTargetId>(WantTargetLabel, targetLabel) && targetLabel !== 'all'
    ? WantTargetLabel[targetLabel]
    : undefined;

export function TargetLabelChip({ member }: { member: User }) {
  const goal = goalOf(member);
  return goal ? <Chip text={`${goal.icon} ${goal.text}`} colour={goal.backgroundColor} /> : null;
}

/** How their voice sounds. */
export function VoiceTypeChip({ member: { voiceType } }: { member: User }) {
  // Some answers have the whole tag, others its id.
  const id = Object(voiceType).id ?? voiceType;
  if (!has<VoiceTypeId>(VoiceTypeTags, id)) return null;
  const { text, backgroundColor } = VoiceTypeTags[id];
  return <Chip text={text} colour={backgroundColor} />;
}
