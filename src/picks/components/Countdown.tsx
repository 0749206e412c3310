import { secondToHourFormatter } from '@/core/time/clockTexts';
import { Strings } from '@/i18n/Strings';
import { EmptyState } from '@/ui/EmptyState';
import { useSecondsToPicks } from '../state/clock';

/** Stands where the picks were until there are others. */
export const Countdown = () => (
  <EmptyState
    picture="img_dialog_like"
    title={Strings.formatString(
      Strings.topPicksView_countDownTopPicks,
      secondToHourFormatter(useSecondsToPicks()),
    )}
  />
);
