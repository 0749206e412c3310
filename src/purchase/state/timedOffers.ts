import { secondToHourFormatter } from '@/core/time/clockTexts';
import { SECOND } from '@/core/time/units';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import type { IntroductoryOffer } from '@/models/user/purchaseFields';

type Sale = NonNullable<User['limitedSellConfig']>;

/** In milliseconds since 1970. */
export const endOfSale = ({ start_time = '', time_limit = 0 }: Sale) =>
  new Date(start_time).getTime() + time_limit * SECOND;

export const endOfOffer = ({ assigned_at = 0, time_limit = 0 }: IntroductoryOffer) =>
  (assigned_at + time_limit) * SECOND;

/** The remaining time, in the service's text. */
export const timeText = (words = '{0}', seconds: number) =>
  seconds > 0
    ? Strings.formatString(words, secondToHourFormatter(seconds))
    : Strings.limitedTimer_timeExpired;

/** The remaining pieces of a sale: they sell at an even pace, the last one at the end. */
export const piecesLeft = ({ time_limit = 0, quota = 0 }: Sale, seconds: number) =>
  Math.max(1, Math.floor((seconds * quota) / time_limit));
