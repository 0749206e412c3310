import type { User } from '@/models/User';
import type { Moderation } from './Draft';

/** How bare somebody is in a picture. From 2 on, and without a word about it, the picture is like any other. */
const NAKED = 0;
const BARE = 1;
const UNDECIDED = -1;

const JAPANESE = 6;

export interface Verdict {
  rate?: number;
  label?: number;
}

type Author = Partial<Pick<User, 'isAngel' | 'gender' | 'forumAttachPictureConfig'>>;

/** What a verdict means where the post will stand: what goes out with the picture, or why it stays here. */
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
  // A man shows nobody naked, wherever it is.
  return mayBeBare && !(label === NAKED && gender) ? accepted(1) : 'bare';
}
