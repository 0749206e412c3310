import { useEffect, useEffectEvent, useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import { sendOnce } from '@/core/sendOnce';
import { type Id, session } from '@/core/session/state';
import { WinkAnswerDialogBtn } from '@/core/tracking/ButtonNames';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useOneAtATime } from '@/core/useOneAtATime';
import type { Navigator } from '@/platform/navigator/types';
import { Alerts } from '@/ui/dialogs/Alerts';

interface Answer {
  answer?: string;
  voice_id?: Id;
}

/** The question to the member. Only an answer that has arrived closes it for good. */
export function useWinkAnswer(name: string, navigator: Navigator) {
  const { buttonClickEvent } = useScreenTracking('Dialog', { name });
  const [topic] = useState(() => session.user?.winkFemaleConfig?.topic);
  const { isBusy, once } = useOneAtATime();
  function close(button: string) {
    buttonClickEvent(button);
    navigator.dismissLightBox();
  }
  // The service may tell it late. A dialog that has replaced this one by then stays open.
  const [hasArrived, setArrived] = useState(false);
  const end = useEffectEvent(() => close(WinkAnswerDialogBtn.Send));
  useEffect(() => {
    if (hasArrived) end();
  }, [hasArrived]);

  return {
    topic,
    isBusy,
    dismiss: () => close(WinkAnswerDialogBtn.Dismiss),
    /** `prepare` brings the answer, or nothing when it has failed and said so. */
    send: (prepare: () => Promise<Answer | undefined>) =>
      void once(async () => {
        const answer = await prepare();
        if (!answer || !topic) return;
        const { id: topic_id, answer_type } = topic;
        const { replyWink } = ApiClient.sharedInstance();
        function arrive() {
          session.user?.setWinkReplyDialogShown();
          setArrived(true);
        }
        await sendOnce(replyWink, [{ topic_id, answer_type, ...answer }], {
          which: topic_id,
          arrive,
        });
        arrive();
      }).catch(Alerts.failure),
  };
}
