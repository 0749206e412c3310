import { useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import type { Voice } from '@/models/user/personFields';
import { Alerts } from '@/ui/dialogs/Alerts';
import { TAKE_FILE } from './useTake';

/** Uploads the recording. `progress` goes from 0 to 1 meanwhile, and is absent otherwise. */
export function useUpload(onDone: (voice: Voice) => void, file = TAKE_FILE) {
  const [progress, setProgress] = useState<number>();

  /** Returns whether it was successful. */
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
      // The recording stays, and can be uploaded again.
      Alerts.failure(error);
      return false;
    } finally {
      setProgress(undefined);
    }
  }
  return { upload, progress };
}
