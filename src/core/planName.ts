import { Strings } from '@/i18n/Strings';
import type { Membership } from '@/models/user/purchaseFields';

/** What a membership is called. The largest one counts. */
export function planName(membership?: Membership): string {
  if (membership?.is_premium_aurix) return Strings.overviewPremiumAurixType;
  if (membership?.is_premium) return Strings.overviewPremiumType;
  if (membership?.is_star_premium || membership?.is_new_ios_star_premium)
    return Strings.overviewStarPremiumType;
  return membership?.is_match_premium
    ? Strings.overviewMatchPremiumType
    : Strings.overviewNoPremiumType;
}
