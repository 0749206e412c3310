import { useState } from 'react';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Alerts } from '@/ui/dialogs/Alerts';
import { type Hello, sayHello } from './hello';

/** The state of a hello button. A greeted member stays greeted. */
export function useHello(
  hello: Omit<Hello, 'onSent' | 'onSending'> & Partial<Pick<Hello, 'onSent'>>,
) {
  const [isSentNow, setSentNow] = useState(false);
  const [isSending, setSending] = useState(false);
  const { once } = useOneAtATime();
  const isSent = isSending || isSentNow || Boolean(hello.member.liked);
  return {
    /** Also while it is being sent, so that nobody greets twice. */
    isSent,
    isSending,
    /** Just sent: show `HelloSent`. */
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
