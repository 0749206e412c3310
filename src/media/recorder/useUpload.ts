import { useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import type { Voice } from '@/models/user/personFields';
import { Alerts } from '@/ui/dialogs/Alerts';
import { TAKE_FILE } from './useTake';

/** Uploads the kept take. `progress` goes from 0 to 1 while it does, and is absent otherwise. */
export function useUpload(onDone: (voice: Voice) => void, file = TAKE_FILE) {
  const [progress, setProgress] = useState<number>();

  /** Answers whether it has arrived. */
  async function upload(): Promise<boolean> {
    if (progress !== undefined) return false;
    setProgress(0);
    try {
      const voice = await ApiClient.sharedInstance().uploadVoiceIntro(
        file,
        ({ lengthComputable, loaded, total }) => {
          if (lengthComputable) setProgress(loaded / total);
        },
      );
      onDone(voice);
      return true;
    } catch (error) {
      // The take stays, and so does the button that uploads it.
      Alerts.failure(error);
      return false;
    } finally {
      setProgress(undefined);
    }
  }
  return { upload, progress };
}
