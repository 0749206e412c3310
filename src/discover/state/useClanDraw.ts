import { useEffect, useEffectEvent, useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import { quietly } from '@/core/quietly';

/** Whether the member's clan has a draw waiting. `look` asks again, after a visit there. */
export function useClanDraw() {
  const [isWaiting, setWaiting] = useState(false);
  const look = () =>
    quietly(async () => {
      const status = await ApiClient.sharedInstance().clanGechaUnreadStatus();
      if (status.gacha_draw_status) setWaiting(true);
    });
  const begin = useEffectEvent(look);
  useEffect(() => begin(), []);
  return { isWaiting, look };
}
