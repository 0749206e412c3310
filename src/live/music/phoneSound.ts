/*
 * Decides whether a press starts the phone's sound at once or first opens an explaining web page.
 * A stored flag separates the two cases, and the page's bottom button leads to the same playPhone
 * call. The button is left out while that sound already plays.
 */
import { setAsyncStorageItem } from '@/core/keep';
import { showModalDetect } from '@/core/navigation';
import { settings } from '@/core/settings';
import { Strings } from '@/i18n/Strings';
import { languageTag } from '@/platform/lang';
import { storage } from '@/platform/storage';
import type { LiveRoom } from '../room/Room';

const SEEN_KEY = 'hasShownReplayKitIntroView';

/** Explains how the sound of other apps comes into the room, and begins with it. */
export function openTutorial({ navigator, music }: LiveRoom): void {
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
            onPress: () => void music.playPhone(),
            dismissAfterPress: false,
          },
    },
  });
}

/** The first time with an explanation. */
export async function playPhoneSound(room: LiveRoom): Promise<void> {
  // A failed read counts as not seen, so the page opens again.
  if (await storage.get(SEEN_KEY).catch(() => null)) return room.music.playPhone();
  // Set as the page opens, so closing it without pressing the button also uses up the first time.
  setAsyncStorageItem(SEEN_KEY, 'true');
  openTutorial(room);
}
