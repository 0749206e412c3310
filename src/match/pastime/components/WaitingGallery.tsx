/*
 * Offers the member's gallery pages as a picture grid and opens a pressed one in the gallery
 * browser, with a loading text as its first title. Beside that, a hint about the gallery is shown
 * after a delay, if the user still has it due and the search is still going on.
 */
import { useEffect, useEffectEvent } from 'react';
import { showModalDetect } from '@/core/navigation';
import { session } from '@/core/session/state';
import { WaitingGalleryBtn } from '@/core/tracking/ButtonNames';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { MatchManager } from '../../MatchManager';
import { PictureGrid } from './PictureGrid';

const HINT_MS = 10_000;

interface WaitingGalleryProps {
  navigator: Navigator;
  buttonClickEvent: (name: string) => void;
}

/** Pages to read while a partner is sought. */
export function WaitingGallery({ navigator, buttonClickEvent }: WaitingGalleryProps) {
  useGalleryHint(navigator);
  const pages = useUser()?.waitingGallery?.gallery ?? [];
  function open(index: number) {
    const { link: url = '', key = '' } = pages[index] ?? {};
    buttonClickEvent(`${WaitingGalleryBtn.Click}${key}`);
    showModalDetect(navigator, {
      screen: 'views.GalleryBrowserView',
      passProps: { url, title: `${Strings.loading}...` },
      navigatorStyle: { navBarHidden: true },
    });
  }
  return (
    <PictureGrid
      height={0.6}
      onPress={open}
      cards={pages.map(({ link, key = link, preview_img, preview_title }) => ({
        key,
        picture: preview_img,
        title: preview_title,
      }))}
    />
  );
}

/** Tells once per device that members may read pages, inside the app. */
function useGalleryHint(navigator: Navigator): void {
  // An effect event reads the current values when the timer fires, without restarting the effect
  // at each render.
  const tell = useEffectEvent(async () => {
    const { user, callState, CallState } = session;
    // If a page is being watched or the search has ended by now, the hint is dropped before it is
    // marked as shown, so it stays due for another time.
    if (MatchManager.shareInstance().isWatchGallery() || callState !== CallState.Seeking) return;
    user?.setGalleryHint();
    (await catalog()).galleryNotice(navigator);
  });
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    // Guards the gap before the timer exists: if the answer comes after the screen has gone,
    // clearing the timer could not help, and this flag keeps it from starting.
    let isHere = true;
    const end = () => {
      isHere = false;
      clearTimeout(timer);
    };
    void session.user?.shouldShowGalleryHint().then((isDue) => {
      if (isDue && isHere) timer = setTimeout(tell, HINT_MS);
    });
    // A covered screen may stay mounted, so the cleanup alone would not stop the timer. Calling
    // `end` twice does no harm.
    const subscription = navigator.listen(({ type }) => type === 'willDisappear' && end());
    return () => {
      subscription.remove();
      end();
    };
  }, [navigator]);
}
