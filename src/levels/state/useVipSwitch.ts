import { useRef, useState } from 'react';
import { isRefusal } from '@/api/ServerError';
import { renewUser } from '@/core/renewUser';
import { changeUser } from '@/core/session/member';
import { session } from '@/core/session/state';
import { useUser } from '@/core/useUser';
import { Alerts } from '@/ui/dialogs/Alerts';

/** Another device may have flipped it, and the member may change their mind meanwhile. */
const MOST_FLIPS = 3;

/**
 * A right that the service can only flip: it is asked to until it has what the member wants. The switch shows that at
 * once, and in the end what the service has told.
 */
export function useVipSwitch(
  flag: 'hideBadge' | 'hideJoinMessage',
  flip: () => Promise<{ toggle: boolean }>,
) {
  const isOn = Boolean(useUser()?.[flag]);
  const [shown, setShown] = useState<boolean>();
  const wanted = useRef<boolean>(undefined);
  /** A reply was lost: only the member's record tells how things stand. */
  const isUnsure = useRef(false);

  async function learn() {
    await renewUser();
    isUnsure.current = false;
  }

  async function fulfil() {
    if (isUnsure.current) await learn();
    for (let flips = 0; flips < MOST_FLIPS; flips += 1) {
      if (Boolean(session.user?.[flag]) === wanted.current) return;
      const { toggle } = await flip().catch((error) => {
        isUnsure.current = !isRefusal(error);
        throw error;
      });
      changeUser({ [flag]: toggle });
    }
  }

  async function press(next: boolean) {
    const isBusy = wanted.current !== undefined;
    wanted.current = next;
    setShown(next);
    if (isBusy) return;
    try {
      await fulfil();
    } catch (error) {
      Alerts.failure(error);
      if (isUnsure.current) await learn().catch(() => {});
    }
    wanted.current = undefined;
    setShown(undefined);
  }
  return { isOn: shown ?? isOn, press: (next: boolean) => void press(next) };
}
