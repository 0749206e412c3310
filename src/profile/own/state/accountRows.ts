/**
 * Decides which account rows are offered, from the country, the language and a few switches. The
 * names returned are the keys under which accountLooks supplies texts and actions.
 */
export type AccountRow =
  | 'phoneBinding'
  | 'upgradeVerification'
  | 'redeemed'
  | 'coupons'
  | 'faq'
  | 'feedback'
  | 'friendshipSafety'
  | 'realPerson'
  | 'terms'
  | 'koreanTerms'
  | 'koreanPolicy'
  | 'version'
  | 'restore';

interface Situation {
  country?: string;
  /** The device's language tag. */
  language: string;
  /** This version is under store review. */
  isInReview?: boolean;
  /**
   * When left out, this counts as false and its row is dropped.
   */
  hasRealPersonCheck?: boolean;
  hasCoupons?: boolean;
  hasCodes?: boolean;
}

/** The languages of the frequent questions. */
const answered = /en|zh|ko|th|ja/;

/** The rows under "Account", from top to bottom. */
export function accountRows(situation: Situation): AccountRow[] {
  const { country, language, isInReview, hasRealPersonCheck, hasCoupons, hasCodes } = situation;
  const isInTaiwan = country === 'TW';
  const isInKorea = country === 'KR';
  // The order here is the order on the screen. One of faq and feedback is present in any case:
  // 'zh-TW' gives faq, 'de-DE' gives feedback.
  const rows: [AccountRow, boolean | undefined][] = [
    ['phoneBinding', isInTaiwan],
    ['upgradeVerification', isInTaiwan],
    ['redeemed', hasCodes && !isInReview],
    ['coupons', hasCoupons],
    [answered.test(language) ? 'faq' : 'feedback', true],
    ['friendshipSafety', isInTaiwan],
    ['realPerson', isInTaiwan && hasRealPersonCheck],
    ['terms', !isInKorea],
    ['koreanTerms', isInKorea],
    ['koreanPolicy', isInKorea],
    ['version', true],
    ['restore', true],
  ];
  // An undefined condition drops its row just as false does, so the optional switches need no
  // defaults.
  return rows.filter(([, isShown]) => isShown).map(([row]) => row);
}
