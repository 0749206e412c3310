/*
 * Checks when members are asked to rate the app: the question after a match with its pause, and
 * the star dialog with its limits by country, place and earlier ratings. The dialogs are mocks, so
 * each test counts how often one was opened.
 */
import { ApiClient } from '@/api/ApiClient';
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { forgetSession } from '@/core/session/forget';
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { storage } from '@/platform/storage';
import { askForRating, askForStars } from './rating';

const mockDialogs = { storeRating: jest.fn(), alert: jest.fn(), AppStoreRatingDialog: jest.fn() };
jest.mock('@/ui/dialogs/catalog/catalog', () => ({ catalog: async () => mockDialogs }));
const navigator = {} as Navigator;

it('asks for a rating at its occasion, and then not for two weeks', async () => {
  const ratingConfig = { enabled: true, scenario: 'after_match' };
  session.user = Object.assign(new User(), { ratingConfig });
  const asks = async (scenario: string, days?: number) => {
    mockDialogs.alert.mockClear();
    // Overwrites the time of the last question, as if it had been asked that many days ago; 864e5
    // is a day in milliseconds.
    if (days) await storage.set('STORE_RATING', new Date(Date.now() - days * 864e5).toISOString());
    await askForRating(scenario, navigator);
    return mockDialogs.alert.mock.calls.length;
  };
  expect(await asks('after_star')).toBe(0);
  expect(await asks('after_match')).toBe(1);
  // The first call is stopped by the time that the question before it has stored, the second by
  // one 14 days old. The pause ends at 15 days, as the next line shows.
  expect([await asks('after_match'), await asks('after_match', 14)]).toEqual([0, 0]);
  expect(await asks('after_match', 15)).toBe(1);
});

// A place counts as rated even with 0 stars, which is why the fourth row asks nowhere. One star
// elsewhere does not prevent a question, but three do.
it.each([
  // One place asks, and the next one no more.
  ['TW', [], 1],
  ['KR', [], 0],
  ['TW', [{ other: 1 }], 1],
  ['TW', [{ here: 0 }, { there: 0 }], 0],
  ['TW', [{ other: 3 }], 0],
])('asks for stars in %s with the ratings %j: %i', async (countryCode, ratings, times) => {
  session.countryCode = countryCode;
  mockDialogs.AppStoreRatingDialog.mockClear();
  jest.spyOn(ApiClient.sharedInstance(), 'fetchMyAppRatings').mockResolvedValue(ratings as never);
  // Clears the note that a dialog was already shown, which would otherwise carry over from the row
  // before.
  await forgetSession();
  // Both places are tried in turn, so a result of 1 means that the second stayed silent.
  for (const place of ['here', 'there']) await askForStars(place)({ navigator } as MainScreen);
  expect(mockDialogs.AppStoreRatingDialog).toHaveBeenCalledTimes(times);
});
