/*
 * Asks for a rating in two steps: AppStoreRatingDialog collects stars in a form, and a good result
 * leads on to StoreReviewDialog, which requests the system's review prompt. storeRating stands
 * apart, with texts and buttons from the caller.
 */
import { NativeBridge } from '@/core/NativeBridge';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { ImageAssets } from '../../images';
import { pairOf } from '../DialogAction';
import { DialogName } from './DialogName';
import { type Actions, openDialog } from './openDialog';
import { RatingForm } from './RatingForm';

/** From this many stars on, the member is asked to rate the app in the store. */
const GOOD = 3;

/** Ratings of the app. */
export const rating = {
  storeRating: (
    { title, desc, actions }: { title?: string; desc?: string; actions: Actions },
    navigator: Navigator,
  ) =>
    openDialog(navigator, {
      name: DialogName.StoreRating,
      headerIcon: ImageAssets.img_dialog_review,
      title,
      message: desc,
      actions: pairOf(actions),
    }),

  AppStoreRatingDialog: (navigator: Navigator, position = '') =>
    openDialog(navigator, {
      name: DialogName.AppStoreRating,
      title: Strings.appStoreRating_title,
      noButton: true,
      // The form ends the dialog itself, hence `noButton`. The follow-up is passed to `answer` as
      // a function instead of being opened directly. With GOOD at 3, three stars open the store
      // dialog, and two end it there.
      messageLayout: ({ answer }) => (
        <RatingForm
          position={position}
          done={(stars) => answer(() => stars >= GOOD && rating.StoreReviewDialog(navigator))}
        />
      ),
    }),

  // `void` drops the result of the request, so nothing here waits for the review.
  StoreReviewDialog: (navigator: Navigator) =>
    openDialog(navigator, {
      title: Strings.appStoreRating_rateUs,
      message: Strings.appStoreRating_fiveStarPlz,
      actions: [
        { text: Strings.appStoreRating_OK, onPress: () => void NativeBridge.requestStoreReview() },
      ],
      cancelable: true,
    }),
};
