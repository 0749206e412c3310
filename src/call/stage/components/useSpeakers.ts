import { useState } from 'react';
import { useEvent } from '@/core/useEvent';

const SELF = '0';
const silence = { isMine: false, isTheirs: false };

/** Whose voice is heard at this moment. */
export function useSpeakers() {
  const [speakers, setSpeakers] = useState(silence);
  useEvent('AgoraUserSpeaking', ({ value }) => {
    const ids = value.split(',').filter(Boolean);
    const isMine = ids.includes(SELF);
    const isTheirs = ids.some((id) => id !== SELF);
    setSpeakers((before) =>
      before.isMine === isMine && before.isTheirs === isTheirs ? before : { isMine, isTheirs },
    );
  });
  return speakers;
}
