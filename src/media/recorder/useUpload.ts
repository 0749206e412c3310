import { useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import type { Voice } from '@/models/user/personFields';
import { alert } from '@/platform/alerts';
import { TAKE_FILE } from './useTake';

/** Uploads the kept take. `progress` goes from 0 to 1 while it does, and is absent otherwise. */
export function useUpload(onDone: (voice: Voice) => void) {
  const [progress, setProgress] = useState<number>();

  async function upload() {
    if (progress !== undefined) return;
    setProgress(0);
    try {
      const voice = await ApiClient.sharedInstance().uploadVoiceIntro(
        TAKE_FILE,
        ({ lengthComputable, loaded, total }) => {
          if (lengthComputable) setProgress(loaded / total);
        },
      );
      onDone(voice);
    } catch (error) {
      // The take stays, and so does the button that uploads it.
      alert(error instanceof Error ? error.message : String(error));
    } finally {
      setProgress(undefined);
    }
  }
  return { upload, progress };
}
