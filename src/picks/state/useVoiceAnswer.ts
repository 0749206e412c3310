import { useRef, useState } from 'react';
import type { Id } from '@/core/session/state';
import { useRecordBar } from '@/media/recorder/useRecordBar';
import { useUpload } from '@/media/recorder/useUpload';
import type { Navigator } from '@/platform/navigator/types';

const FILE = 'answer';
const SHORTEST_MS = 3_000;

/** An answer that is spoken: what was recorded, and how it gets to the service. */
export function useVoiceAnswer(navigator: Navigator) {
  const [isTooShort, setTooShort] = useState(false);
  const arrived = useRef<Id>(undefined);
  const { upload, progress } = useUpload(({ id }) => {
    arrived.current = id;
  }, FILE);
  const take = useRecordBar({
    file: FILE,
    shortest: SHORTEST_MS,
    navigator,
    onTooShort: () => setTooShort(true),
    onRecordFinished() {
      arrived.current = undefined;
    },
  });
  return {
    ...take,
    isTooShort,
    progress,
    record() {
      setTooShort(false);
      void take.record();
    },
    /** A recording that has arrived is not sent again. */
    async send(): Promise<{ voice_id: Id } | undefined> {
      if (arrived.current === undefined) await upload();
      return arrived.current === undefined ? undefined : { voice_id: arrived.current };
    },
  };
}
