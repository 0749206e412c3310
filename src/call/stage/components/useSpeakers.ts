import { useEffect, useState } from 'react';
import { EventBus } from '@/core/EventBus';

const SELF = '0';
const silence = { isMine: false, isTheirs: false };

/** Whose voice is heard at this moment. */
export function useSpeakers() {
  const [speakers, setSpeakers] = useState(silence);
  useEffect(() => {
    const subscription = EventBus.addListener('AgoraUserSpeaking', ({ value }) => {
      const ids = value.split(',').filter(Boolean);
      const isMine = ids.includes(SELF);
      const isTheirs = ids.some((id) => id !== SELF);
      setSpeakers((before) =>
        before.isMine === isMine && before.isTheirs === isTheirs ? before : { isMine, isTheirs },
      );
    });
    return () => subscription.remove();
  }, []);
  return speakers;
}
