import { serverRecord } from '../serverRecord';
import { appFields } from './appFields';
import { contentFields } from './contentFields';
import { hostFields } from './hostFields';
import { matchFields } from './matchFields';
import { personFields } from './personFields';
import { purchaseFields } from './purchaseFields';
import { unreadFields } from './unreadFields';

/** What the server sends about a member, and what the app keeps on the record for the rest of the run. */
export class MemberRecord extends serverRecord({
  ...personFields,
  ...hostFields,
  ...purchaseFields,
  ...matchFields,
  ...contentFields,
  ...appFields,
  ...unreadFields,
}) {
  /** Where the member last joined a match. */
  matchLocation?: { lat: number; lon: number };
  /** The forum list that was chosen last. */
  forumDataIndex?: number;
  /** Hellos left today. */
  likesCount?: number;
  /** Whether the member has pressed a like button before: the stored mark, or false. */
  firstTimeClickLike?: string | false;
  /** Set by administrators only, to try an offer. */
  enableJpPremiumFreeTrial?: boolean;
}
