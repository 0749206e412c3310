/*
 * Hosts the event schedule and the pages reached from it in a small browser. The frame reports
 * each change of place to arrive, which stores it; the bar reads from it whether back and forward
 * are possible, and drives the frame through a shared ref. The address is worked out once on
 * mount, and the title starts as a fixed text until a page brings a proper one.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getEventScheduleName } from '@/core/config/categories';
import { getAttachedUserInfoUrl, withQuery } from '@/core/eventPages';
import { dismissModalDetect } from '@/core/navigation';
import { getFavorLanguages } from '@/core/session/languages';
import { settings } from '@/core/settings';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useScreenEvent } from '@/core/useScreenEvent';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import type { PageControls, PagePlace } from '@/platform/webPage/types';
import { PageBar } from '@/ui/browser/PageBar';
import { PageFrame } from '@/ui/browser/PageFrame';

/** Some languages have a schedule of their own. */
const address = () =>
  withQuery(getAttachedUserInfoUrl(settings.EVENT_SCHEDULE_URL), {
    favor_language: getEventScheduleName() ? getFavorLanguages() : undefined,
  });

/** A page without a title reports its address in place of it. */
const isName = (title?: string) => Boolean(title) && !title?.includes('/Web/event/');

/** Events in live rooms, and the pages of each. */
export default function EventScheduleView({ navigator }: ScreenProps<'views.EventScheduleView'>) {
  useScreenTracking('EventScheduleView');
  // Passes the function itself, so that React calls it once for the initial state. A later change
  // of language or user info therefore doesn't reload the page under the member.
  const [url] = useState(address);
  const [place, setPlace] = useState<PagePlace>();
  const [title, setTitle] = useState<string>(Strings.eventScheduleView_eventScheduleTile);
  const page = useRef<PageControls>(null);
  const close = () => dismissModalDetect(navigator);
  // A back press leaves the whole view, even when the page has a history; stepping through that is
  // left to the arrows in the bar.
  useScreenEvent(navigator, ({ type }) => {
    if (type === 'backPress') close();
  });

  // The place is stored in any case, as the arrows depend on it, but the title only if it is a
  // real name. A page whose title is missing or contains "/Web/event/" leaves the previous title
  // standing.
  function arrive(next: PagePlace) {
    setPlace(next);
    if (next.title && isName(next.title)) setTitle(next.title);
  }
  // An arrow gets a handler only while the frame reports that the step is possible, and both are
  // without one until the first report. The controls are looked up at the press, since the ref is
  // still empty during the first render.
  return (
    <View style={styles.screen}>
      <PageBar
        title={title}
        link={new URL(settings.WEBSITE_URL).host}
        goBack={place?.canGoBack ? () => page.current?.goBack() : undefined}
        goForward={place?.canGoForward ? () => page.current?.goForward() : undefined}
        reload={() => page.current?.reload()}
        close={close}
      />
      <PageFrame url={url} title={title} controls={page} onPlaceChange={arrive} />
    </View>
  );
}

const { olNight } = getTheme();
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: olNight },
});
