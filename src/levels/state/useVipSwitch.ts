import { useRef, useState } from 'react';
import { changeUser } from '@/core/session/member';
import { useUser } from '@/core/useUser';
import { Alerts } from '@/ui/dialogs/Alerts';

/**
 * A right that the service flips at each press, and tells how it stands then. The switch shows what will hold once all
 * presses have got through, and in the end what the service has told.
 */
export function useVipSwitch(
  flag: 'hideBadge' | 'hideJoinMessage',
  flip: () => Promise<{ toggle: boolean }>,
) {
  const isOn = Boolean(useUser()?.[flag]);
  const [onTheWay, setOnTheWay] = useState(0);
  // One after the other, so that the last answer is that of the last press.
  const last = useRef(Promise.resolve());

  async function send() {
    try {
      const { toggle } = await flip();
      changeUser({ [flag]: toggle });
    } catch (error) {
      Alerts.failure(error);
    }
    setOnTheWay((count) => count - 1);
  }

  function press() {
    setOnTheWay((count) => count + 1);
    last.current = last.current.then(send);
  }
  return { isOn: onTheWay % 2 === 0 ? isOn : !isOn, press };
}
