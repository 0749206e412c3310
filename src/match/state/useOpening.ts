import { useState } from 'react';
import { serviceNow } from '@/core/time/serviceClock';
import { useUser } from '@/core/useUser';
import { isOpenAt, untilOpening, wallClock } from './openHours';
import { useAppReturn } from './useAppReturn';

/** When matching opens for members with restricted hours: 'open', unknown at first, or a time in milliseconds. */
export function useOpening() {
  const hours = useUser()?.lockMatchConfig;
  const [opensAt, setOpensAt] = useState<number | 'open' | undefined>(
    hours?.enabled ? undefined : 'open',
  );
  useAppReturn(async () => {
    if (!hours?.enabled || !hours.open_period) return;
    // Without the service's answer the phone's clock is used.
    const now = await wallClock().catch(() => new Date());
    const isOpen = isOpenAt(now, hours.open_period);
    setOpensAt(isOpen ? 'open' : serviceNow() + untilOpening(now, hours.open_period));
  });
  return { opensAt, open: () => setOpensAt('open') };
}
