/*
 * Brings members to rate the app in three ways: an offer of cans for a store rating, a question
 * after a match that can lead on to a second dialog, and a dialog for stars at chosen places. The
 * first two take their texts from the user's configuration and can end in the platform's review
 * request. Each occasion gives true only if it opened a dialog. The pause after the question is
 * kept in storage, while the star dialog is held back by a flag in memory.
 */
import { ApiClient } from '@/api/ApiClient';
import { Constants } from '@/core/Constants';
import { setAsyncStorageItem } from '@/core/keep';
import { isMemberFree } from '@/core/mainScreen/isMemberFree';
import type { Occasion } from '@/core/mainScreen/Occasion';
import { NativeBridge } from '@/core/NativeBridge';
import { quietly } from '@/core/quietly';
import { forgetAtLogout } from '@/core/session/forget';
import { isInTW } from '@/core/session/languages';
import { updateUserCoin } from '@/core/session/member';
import { session } from '@/core/session/state';
import { getTimePeriodFromNow } from '@/core/time/periods';
import { serviceNow } from '@/core/time/serviceClock';
import { DAY_S } from '@/core/time/units';
import { EventTracker } from '@/core/tracking/EventTracker';
import { StoreRatingV2 } from '@/core/tracking/TrackingEvents';
import type { Navigator } from '@/platform/navigator/types';
import { isAndroid } from '@/platform/os';
import { storage } from '@/platform/storage';
import { Alerts } from '@/ui/dialogs/Alerts';
import { catalog } from '@/ui/dialogs/catalog/catalog';

/**
 * The reward is fetched first: if that fails, the error goes to the caller and no review is
 * requested. An answer without `coin` leaves the balance as it is, but a 0 is written.
 */
async function claim(): Promise<void> {
  const { coin } = await ApiClient.sharedInstance().reward({ type: 'rating' });
  if (coin !== undefined) updateUserCoin(coin);
  quietly(NativeBridge.requestStoreReview);
}

/** Cans for a rating in the store, offered once. */
export const offerRatingReward: Occasion = async ({ navigator }) => {
  const { ratingRewardConfig: offer } = session.user ?? {};
  if (!offer || !(await session.user?.shouldShowRatingReward())) return false;
  const { title, desc, cancelButton = '', okButton = '' } = offer;
  // A button's handler has nobody to await it, so a failure is caught here and shown to the
  // member.
  const accept = () => void claim().catch(Alerts.failure);
  const actions = [{ text: cancelButton }, { text: okButton, onPress: accept }];
  (await catalog()).storeRating({ title, desc, actions }, navigator);
  return true;
};

/**
 * In seconds, to match `getTimePeriodFromNow`. A question asked 14 days ago still blocks the next;
 * from 15 days on it may come again.
 */
const PAUSE_SECONDS = 15 * DAY_S;

/** After a good match, at most every two weeks, the member is asked whether they like the app. */
export async function askForRating(scenario: string, navigator: Navigator): Promise<boolean> {
  const { ratingConfig: config } = session.user ?? {};
  // The scenario comes from the configuration, so with `after_star` set there a call for
  // `after_match` shows nothing and does not start the pause.
  if (!config?.enabled || config.scenario !== scenario) return false;
  const last = await storage.get(Constants.STORE_RATING_KEY);
  if (last && getTimePeriodFromNow(last) < PAUSE_SECONDS) return false;

  const { first_dialog: first = {}, second_dialog: second = {}, only_first } = config;
  const report = (event: string) =>
    EventTracker.trackEvent(event, { scenario, only_show_first: config.only_show_first });
  const dialogs = await catalog();
  const review = () => quietly(NativeBridge.requestStoreReview);
  // Runs only from the accept button of the first dialog; the review is requested only if the
  // second is accepted as well.
  function askAgain() {
    report(StoreRatingV2.SecondShow);
    dialogs.storeRating(
      {
        ...second,
        actions: answers(
          second,
          report,
          StoreRatingV2.SecondDeny,
          StoreRatingV2.SecondAccept,
          review,
        ),
      },
      navigator,
    );
  }
  const next = only_first ? review : askAgain;
  const actions = answers(first, report, StoreRatingV2.FirstDeny, StoreRatingV2.FirstAccept, next);
  report(StoreRatingV2.FirstShow);
  // A single dialog takes the rating layout at once. With two, the first is a plain alert and the
  // rating layout is left for the second.
  if (only_first) dialogs.storeRating({ ...first, actions }, navigator);
  else dialogs.alert(first.title, first.desc, actions, navigator);
  // Noted as soon as the question is shown, whatever the answer, so a member who ignores or denies
  // it also gets the pause.
  await setAsyncStorageItem(Constants.STORE_RATING_KEY, new Date(serviceNow()).toISOString());
  return true;
}

export const rateGoodMatch: Occasion = ({ navigator }) => askForRating('after_match', navigator);

/**
 * Builds the two buttons for either dialog: denying only reports, accepting reports and goes on to
 * `next`.
 */
const answers = (
  { cancelButton = '', okButton = '' }: { cancelButton?: string; okButton?: string },
  report: (event: string) => void,
  deny: string,
  accept: string,
  next: () => void,
) => [
  { text: cancelButton, onPress: () => report(deny) },
  {
    text: okButton,
    // Reported before `next` runs, so that the accepted first dialog is tracked ahead of the
    // second one's show event.
    onPress() {
      report(accept);
      next();
    },
  },
];

/** From this many stars on, a member is not asked again. */
const GOOD = 3;

/**
 * Kept in memory only and cleared at logout, so another member on the same phone can be asked.
 */
let isAsked = false;
forgetAtLogout(() => {
  isAsked = false;
});

/**
 * At chosen places members in Taiwan give stars, each place once, until they have given good ones. Members who
 * refuse are left alone until the app starts again.
 */
export const askForStars =
  (place: string): Occasion =>
  async ({ navigator }) => {
    if (isAsked || !isInTW() || !isAndroid) return false;
    const ratings = await ApiClient.sharedInstance().fetchMyAppRatings();
    // Each rating maps places to stars. For the place `here`, `{ other: 1 }` leaves the question
    // open, while `{ here: 0 }` ends it by its key and `{ other: 3 }` by its stars.
    const isDone = ratings.some(
      (given) => place in given || Object.values(given).some((stars) => stars >= GOOD),
    );
    const dialogs = await catalog();
    // Checked after both waits, and before the flag is set: a member who was busy can still be
    // asked at the next occasion.
    if (isDone || !isMemberFree()) return false;
    isAsked = true;
    dialogs.AppStoreRatingDialog(navigator, place);
    return true;
  };
