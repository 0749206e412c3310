import { useRef } from 'react';
import { NativeBridge } from '@/core/NativeBridge';
import { settings } from '@/core/settings';
import { useOneAtATime } from '@/core/useOneAtATime';
import type { DrawingHandle, Taken } from '@/platform/drawing/types';
import { savePicture } from '@/platform/photoLibrary';
import { sharePicture } from '@/platform/sharePicture';
import { Alerts } from '@/ui/dialogs/Alerts';

interface CardTexts {
  /** Why the phone asks for its pictures, for members who have refused. */
  refused: readonly [title: string, message: string];
  title?: string;
  message?: string;
}

/** Twice as fine as on the screen. */
const SCALE = 2;

/** The card with the result, and the ways on which it can be taken along. */
export function useResultCard({ refused, title, message }: CardTexts) {
  const card = useRef<DrawingHandle>(null);
  const { isBusy, once } = useOneAtATime();
  const withPicture = (pass: (picture: Taken) => Promise<unknown>) =>
    void once(async () => {
      if (card.current) await pass(await card.current.take(SCALE));
    }).catch(Alerts.failure);

  return {
    card,
    isBusy,
    withPicture,
    save: (onSaved: () => void) =>
      withPicture(async ({ file }) => {
        if (await savePicture(file)) onSaved();
        else Alerts.alert(...refused);
      }),
    tellStory: () =>
      withPicture(({ data }) =>
        NativeBridge.shareToInstagramStory({
          backgroundImage: data,
          deeplinkingUrl: settings.WEBSITE_URL,
        }),
      ),
    share: () => withPicture(({ file }) => sharePicture({ file, title, message })),
  };
}
