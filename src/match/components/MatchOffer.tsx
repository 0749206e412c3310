/*
 * Picks at most one purchase offer from the user's flags: a running sale's timer comes first, then
 * the Japanese trial banner, else nothing. Both report clicks under their own names.
 */
import { useState } from 'react';
import { LimitedTimerBtn } from '@/core/tracking/ButtonNames';
import { useUser } from '@/core/useUser';
import type { Navigator } from '@/platform/navigator/types';
import { LimitedSellBanner } from '@/purchase/LimitedSellBanner';
import { LimitedSellTimer } from '@/purchase/LimitedSellTimer';

interface MatchOfferProps {
  navigator: Navigator;
  buttonClickEvent: (name: string) => void;
}

/** Offers the match plan on sale or, in Japan, its free trial. */
export function MatchOffer({ navigator, buttonClickEvent }: MatchOfferProps) {
  const user = useUser();
  // Holds the start time of the dismissed sale instead of a flag, so a later sale can show: after
  // dismissing 100, a sale starting at 200 differs and appears.
  const [endedSale, setEndedSale] = useState<string | number>();
  if (!user) return null;
  const sale = user.limitedSellConfig?.start_time;
  const isOnSale = user.shouldShowMatchLimitedSell() || user.shouldShowJPVIPLimitedSell();
  const offer = { type: 'match_premium', navigator } as const;
  // Once the sale is dismissed, control falls through to the trial check below.
  if (isOnSale && sale !== endedSale)
    return (
      <LimitedSellTimer
        {...offer}
        dismiss={() => setEndedSale(sale)}
        buttonClickEvent={() => buttonClickEvent(LimitedTimerBtn.Click)}
      />
    );
  if (!user.shouldShowJapanFreeTrialBanner()) return null;
  return (
    <LimitedSellBanner
      {...offer}
      buttonClickEvent={() => buttonClickEvent(LimitedTimerBtn.ClickJapanFreeTrialBanner)}
    />
  );
}
