import { useState } from 'react';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Alerts } from '@/ui/dialogs/Alerts';
import { type Hello, sayHello } from './hello';

/** For buttons that say hello. Whoever has been greeted stays so. */
export function useHello(hello: Omit<Hello, 'onSent'> & Partial<Pick<Hello, 'onSent'>>) {
  const [isSentNow, setSentNow] = useState(false);
  const { once } = useOneAtATime();
  const isSent = isSentNow || Boolean(hello.member.liked);
  return {
    isSent,
    /** It has just gone out: `HelloSent` shows it. */
    isSentNow,
    press() {
      if (isSent) return;
      const onSent = () => {
        setSentNow(true);
        hello.onSent?.();
      };
      once(() => sayHello({ ...hello, onSent })).catch(Alerts.failure);
    },
  };
}
