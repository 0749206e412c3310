/*
 * Turns each list of speaking ids into two flags, and keeps the old object while both are
 * unchanged, which spares a render.
 */
import { useState } from 'react';
import { useEvent } from '@/core/useEvent';

const SELF = '0';
const silence = { isMine: false, isTheirs: false };

/** Which of the two is speaking now. */
export function useSpeakers() {
  const [speakers, setSpeakers] = useState(silence);
  useEvent('AgoraUserSpeaking', ({ value }) => {
    // An empty value gives no ids.
    const ids = value.split(',').filter(Boolean);
    const isMine = ids.includes(SELF);
    const isTheirs = ids.some((id) => id !== SELF);
    setSpeakers((before) =>
      before.isMine === isMine && before.isTheirs === isTheirs ? before : { isMine, isTheirs },
    );
  });
  return speakers;
}
