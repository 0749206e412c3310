/*
 * Checks which rows accountRows offers, and in what order, for four combinations of country,
 * language and switches.
 */
import { accountRows } from './accountRows';

/**
 * Switches that a case leaves out count as off, so its expected list is shorter.
 */
const all = { hasRealPersonCheck: true, hasCoupons: true, hasCodes: true };

it.each([
  {
    country: 'KR',
    language: 'en-US',
    ...all,
    rows: 'redeemed coupons faq koreanTerms koreanPolicy version restore',
  },
  {
    country: 'TW',
    language: 'zh-Hant-TW',
    ...all,
    rows: 'phoneBinding upgradeVerification redeemed coupons faq friendshipSafety realPerson terms version restore',
  },
  {
    country: 'TW',
    language: 'zh-TW',
    isInReview: true,
    hasCodes: true,
    rows: 'phoneBinding upgradeVerification faq friendshipSafety terms version restore',
  },
  { language: 'de-DE', rows: 'feedback terms version restore' },
])('offers $rows', ({ rows, ...situation }) => {
  // Joining the names into one text makes the order part of the check.
  expect(accountRows(situation).join(' ')).toBe(rows);
});
