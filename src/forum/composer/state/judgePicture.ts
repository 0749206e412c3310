import type { User } from '@/models/User';
import type { Moderation } from './Draft';

/** The service's labels for nudity. From 2 on, and without a label, a picture is harmless. */
const NAKED = 0;
const BARE = 1;
const UNDECIDED = -1;

const JAPANESE = 6;

export interface Verdict {
  rate?: number;
  label?: number;
}

type Author = Partial<Pick<User, 'isAngel' | 'gender' | 'forumAttachPictureConfig'>>;

/** Decides whether a picture may be posted here: the fields to send with it, or the reason for a refusal. */
export function judgePicture(
  { rate, label }: Verdict,
  { isAngel, gender, forumAttachPictureConfig }: Author = {},
  language?: number,
): Moderation | 'bare' | 'undecided' {
  const accepted = (category: 0 | 1) => ({ tupu_score: rate, tupu_label: label, category });
  if (isAngel && language === JAPANESE) return accepted(0);
  if (label === UNDECIDED) return 'undecided';
  if (label !== NAKED && label !== BARE) return accepted(0);
  const mayBeBare = forumAttachPictureConfig?.enabled_sensitive_languages?.some(
    (one) => one === language,
  );
  // Men may not post nudes in any language.
  return mayBeBare && !(label === NAKED && gender) ? accepted(1) : 'bare';
}
