/*
 * Starts the phone's sound for the room, through an explaining page at the first use and directly
 * after that. Both ways end in begin, so the start is reported alike from the page's button and
 * from a later press. openTutorial can also be called alone, and then leaves the stored flag as it
 * is.
 */
import { setAsyncStorageItem } from '@/core/keep';
import { showModalDetect } from '@/core/navigation';
import { settings } from '@/core/settings';
import { SystemAudioSourceBtn } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import { languageTag } from '@/platform/lang';
import { storage } from '@/platform/storage';
import type { LiveRoom } from '../../room/Room';
import type { useButtonReport } from '../../room/useButtonReport';

const SEEN_KEY = 'hasShownReplayKitIntroView';

type Report = ReturnType<typeof useButtonReport>;

async function begin({ music }: LiveRoom, report: Report): Promise<void> {
  await music.playPhone();
  // Read after the await, so a call that ends without phone sound playing sends no report.
  if (music.get().playingFromPhoneSource) report(SystemAudioSourceBtn.PlaySystemAudioSource);
}

/** Explains how to share the sound of other apps, with a button to start. */
export function openTutorial(room: LiveRoom, report: Report): void {
  const { navigator, music } = room;
  const { angelRadioView_playPhoneAudioSourceDesc: title, angelRadioView_playPhoneAudioSource } =
    Strings;
  showModalDetect(navigator, {
    screen: 'views.BrowserView',
    title,
    passProps: {
      url: `${settings.EVENT_PAGE_DOMAIN}/Web/event/device_audio/?locale=${languageTag()}`,
      replayKitIntroView: true,
      bottomButton: music.get().playingFromPhoneSource
        ? undefined
        : {
            show: true,
            text: angelRadioView_playPhoneAudioSource,
            onPress: () => void begin(room, report),
            dismissAfterPress: false,
          },
    },
  });
}

/** Explains the feature at the first use. */
export async function playPhoneSound(room: LiveRoom, report: Report): Promise<void> {
  // A failed read gives null, which leads to the page as at a first use.
  if (await storage.get(SEEN_KEY).catch(() => null)) return begin(room, report);
  // Opening the page is what counts as the first use, not pressing its button.
  setAsyncStorageItem(SEEN_KEY, 'true');
  openTutorial(room, report);
}
