/*
 * Shows a web page with a bar for back, forward and close while a search for a partner may go on.
 * PageFrame reports its position through `setPlace`, and the bar's title, address and buttons are
 * drawn from that state. A link that `leadsOut` marks waits for a yes in a dialog, and the yes is
 * kept in a ref for as long as the screen lives. While mounted, the screen tells MatchManager that
 * the gallery is watched, and it closes when the app goes to the background.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { dismissModalDetect } from '@/core/navigation';
import { getTheme } from '@/core/Theme';
import { GalleryBrowserBtn, GalleryLeaveHintBtn } from '@/core/tracking/ButtonNames';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useScreenEvent } from '@/core/useScreenEvent';
import { Strings } from '@/i18n/Strings';
import { onAppState } from '@/platform/appState';
import { openUrl } from '@/platform/links';
import type { ScreenProps } from '@/platform/navigator/types';
import { isWebAddress, type PageControls, type PagePlace } from '@/platform/webPage/types';
import { PageBar } from '@/ui/browser/PageBar';
import { PageFrame } from '@/ui/browser/PageFrame';
import { Alerts } from '@/ui/dialogs/Alerts';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { MatchManager } from '../../MatchManager';
import { leadsOut } from '../state/leadsOut';
import { siteName } from '../state/siteName';

export interface GalleryBrowserProps {
  url: string;
  /** Shown until the page has its own. */
  title: string;
  urlOnLoaded?: () => void;
}

/** A page of the waiting gallery. A match found meanwhile opens only after a question. */
export default function GalleryBrowserView(props: ScreenProps<'views.GalleryBrowserView'>) {
  const { title, urlOnLoaded, navigator } = props;
  const { buttonClickEvent } = useScreenTracking('GalleryBrowserView', props);
  const [url, setUrl] = useState(props.url);
  const [place, setPlace] = useState<PagePlace>();
  const page = useRef<PageControls>(null);
  /** The member has agreed once to leave the app, and is not asked again. */
  const mayLeave = useRef(false);
  const close = () => dismissModalDetect(navigator);

  // Brings the status bar back when the screen has gone, in case it was hidden meanwhile.
  useScreenEvent(navigator, ({ type }) => {
    if (type === 'didDisappear') StatusBar.setHidden(false, 'fade');
  });
  // Outside the app, the search may move on.
  const leave = useEffectEvent(close);
  // Runs once per mount. `leave` is an effect event, so it reads the current `close` without being
  // a dependency; `close` is new at each render, and depending on it would subscribe again each
  // time.
  useEffect(() => {
    const { setWatchingGallery } = MatchManager.shareInstance();
    setWatchingGallery(true);
    const subscription = onAppState((state) => state === 'background' && leave());
    return () => {
      setWatchingGallery(false);
      subscription.remove();
    };
  }, []);

  // A web address loads in this frame through `url`; another link goes to `openUrl`, and a failure
  // there shows an alert.
  const follow = (link: string) =>
    isWebAddress(link) ? setUrl(link) : void openUrl(link).catch(Alerts.failure);
  async function ask(link: string) {
    const { Cancel, OpenLink } = GalleryLeaveHintBtn;
    const open = () => {
      // Set before `follow`, so that `mayOpen` lets the link through if the frame asks about it
      // again.
      mayLeave.current = true;
      follow(link);
    };
    (await catalog()).galleryLeaveHint(
      [
        { text: Strings.cancel, buttonName: Cancel },
        { text: Strings.galleryLeaveHint_button, buttonName: OpenLink, onPress: open },
      ],
      navigator,
    );
  }
  function mayOpen(link: string): boolean {
    if (mayLeave.current || !leadsOut(link)) return true;
    // The frame needs its answer at once, so the link is refused here and followed later by
    // `open`, if the member agrees.
    void ask(link);
    return false;
  }

  // Builds a press handler that tracks the button and then acts. Without an action, as when the
  // frame has no controls yet, the press is only tracked.
  const report =
    (button: keyof typeof GalleryBrowserBtn, action = () => {}) =>
    () => {
      buttonClickEvent(GalleryBrowserBtn[button]);
      action();
    };
  const at = place?.url && isWebAddress(place.url) ? place.url : '';
  // Empty while a page loads, and the bar then falls back to the `title` prop.
  const site = !place?.isLoading && at;
  return (
    <View style={styles.screen}>
      <PageBar
        title={site ? siteName(site) : title}
        link={at && `https://${new URL(at).host}`}
        goBack={place?.canGoBack ? report('Back', page.current?.goBack) : undefined}
        goForward={place?.canGoForward ? report('Forward', page.current?.goForward) : undefined}
        close={report('Close', close)}
      />
      <PageFrame
        url={url}
        title={title}
        controls={page}
        onPlaceChange={setPlace}
        onLoaded={urlOnLoaded}
        mayOpen={mayOpen}
        onOtherLink={(link) => (mayLeave.current ? follow(link) : void ask(link))}
      />
    </View>
  );
}

const { olNight } = getTheme();
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: olNight },
});
