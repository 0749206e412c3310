import { useRef } from 'react';
import { settings } from '@/core/settings';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Strings } from '@/i18n/Strings';
import type { DrawingHandle } from '@/platform/drawing/types';
import { canTellStories, tellStory } from '@/platform/instagram';
import { savePicture } from '@/platform/photoLibrary';
import { sharePicture } from '@/platform/share';
import { Alerts } from '@/ui/dialogs/Alerts';

interface CardTexts {
  /** Tells members who have refused why the app needs their pictures. */
  refused: readonly [title: string, message: string];
  title?: string;
  message?: string;
}

/** Twice as fine as on the screen. */
const SCALE = 2;

const appId = settings.FACEBOOK_APP_ID;

/** The card with the result, and the ways on which it can be taken along. */
export function useResultCard({ refused, title, message }: CardTexts) {
  const card = useRef<DrawingHandle>(null);
  const { isBusy, once } = useOneAtATime();
  const withPicture = (pass: (file: string) => Promise<unknown>) =>
    void once(async () => {
      if (card.current) await pass(await card.current.take(SCALE));
    }).catch(Alerts.failure);

  return {
    card,
    isBusy,
    withPicture,
    save: (onSaved: () => void) =>
      withPicture(async (file) => {
        if (await savePicture(file)) onSaved();
        else Alerts.alert(...refused);
      }),
    /** Missing where Instagram takes nothing from the app. */
    tellStory: canTellStories({ appId })
      ? () =>
          withPicture(async (picture) => {
            if (!(await tellStory({ picture, link: settings.WEBSITE_URL, appId })))
              Alerts.alert(Strings.instagramMissing);
          })
      : undefined,
    share: () => withPicture((file) => sharePicture({ file, title, message })),
  };
}
