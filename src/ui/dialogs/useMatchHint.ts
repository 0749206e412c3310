import { useState } from 'react';
import type { Events } from '@/core/EventBus';
import { useEvent } from '@/core/useEvent';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';

/** The offer of the fast match queue, with the member's place in the normal one once it is known. */
export function useMatchHint(isShown = false): string {
  const [{ second, number }, setHint] = useState<Partial<Events['searchHint']>>({});
  useEvent('MatchManager', ({ name, value }) => {
    if (isShown && name === 'onMatchSearchHint') setHint(value);
  });

  const { formatString } = Strings;
  const price = useUser()?.iapPurchases?.fast_lineup ?? '';
  const offer = formatString(Strings.fastPressByCoinDialog_desc, price);
  if (!second || !number) return offer;
  const place = formatString(Strings.boostingLineupTitle, Math.max(1, Math.floor(number / 10)));
  const wait = formatString(Strings.lineupWait, 1);
  return [offer, Strings.lineupFastMatch + place, wait].join(Strings.comma);
}
