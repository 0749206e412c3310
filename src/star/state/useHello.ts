import { useState } from 'react';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Alerts } from '@/ui/dialogs/Alerts';
import { type Hello, sayHello } from './hello';

/** For buttons that say hello. Whoever has been greeted stays so. */
export function useHello(
  hello: Omit<Hello, 'onSent' | 'onSending'> & Partial<Pick<Hello, 'onSent'>>,
) {
  const [isSentNow, setSentNow] = useState(false);
  const [isSending, setSending] = useState(false);
  const { once } = useOneAtATime();
  const isSent = isSending || isSentNow || Boolean(hello.member.liked);
  return {
    /** Also while it is on its way: a slow answer makes nobody greet twice. */
    isSent,
    isSending,
    /** It has just gone out: `HelloSent` shows it. */
    isSentNow,
    press() {
      if (isSent) return;
      const onSent = () => {
        setSentNow(true);
        hello.onSent?.();
      };
      once(() => sayHello({ ...hello, onSending: setSending, onSent })).catch(Alerts.failure);
    },
  };
}
