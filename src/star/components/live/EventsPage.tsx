/*
 * Embeds a web page of events in a native scroll view, with banners above it. The page cannot size
 * its own frame, so it posts messages: hear takes a new height from them, visits a member or opens
 * another address. The address is built once, while the height changes as the page reports it.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { getScheduleBanner } from '@/core/config/banners';
import { getAttachedUserInfoUrl, isEventPage, withQuery } from '@/core/eventPages';
import { quietly } from '@/core/quietly';
import { getFavorLanguages } from '@/core/session/languages';
import { settings } from '@/core/settings';
import { getTheme, hh } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { isWebAddress } from '@/platform/webPage/types';
import { ActionBanner } from '@/ui/banners/ActionBanner';
import { PageFrame } from '@/ui/browser/PageFrame';
import { readPageMessage } from '@/ui/browser/pageMessages';
import { visitMember } from '@/ui/members/visitMember';
import { useTell } from '@/ui/useTell';

/** The part that is missing in the page's own height. */
const FOOT = 64;

const address = () =>
  withQuery(getAttachedUserInfoUrl(settings.EVENT_SCHEDULE_URL), {
    view_from: 'liveTab',
    a: 2,
    favor_language: getFavorLanguages(),
  });

/** The page's message: its height, or an address to open. */
function read(text: string): { scrollHeight?: unknown; id?: unknown } {
  // Object() turns null or a bare number into an object, so the caller can destructure whatever
  // valid JSON arrives. Text that is not JSON gives an empty object and is thereby ignored.
  try {
    return Object(JSON.parse(text));
  } catch {
    return {};
  }
}

/** The service's page of events, among the lists of live rooms. */
export function EventsPage({ navigator }: { navigator: Navigator }) {
  const { bannerEvent } = useScreenTracking('LiveTabView');
  // Passing the function itself makes React call it for the first render alone. The address stays
  // the same afterwards, so a new height does not load the page again.
  const [url] = useState(address);
  // Starts at hh until the page reports its own height.
  const [height, setHeight] = useState(hh);
  const { tell, hint } = useTell();
  const banners = getScheduleBanner();

  function hear(text: string, origin: string) {
    // Messages from any other origin are dropped before they can resize, visit or navigate.
    if (!isEventPage(origin)) return;
    const { scrollHeight, id } = read(text);
    // Accepts numbers and numeric strings: "800" makes the frame 800 + 64 = 864 high. Zero,
    // negative or missing values leave the height as it was.
    if (Number(scrollHeight) > 0) setHeight(Number(scrollHeight));
    for (const message of readPageMessage(text))
      if (message.type === 'liveCampaign') quietly(() => visitMember(message.id, navigator));
    // The type check comes first because id is unknown; numbers and strings that are no web
    // address open nothing.
    if (typeof id === 'string' && isWebAddress(id))
      navigator.push({ screen: 'views.BrowserView', passProps: { url: id } });
  }
  return (
    <>
      <ScrollView contentContainerStyle={styles.page}>
        {banners.length > 0 && (
          <ActionBanner
            banners={banners}
            place="live"
            navigator={navigator}
            bannerEvent={bannerEvent}
            onFollowed={() => tell(Strings.swiperBanner_followSuccess, 'icon_check')}
          />
        )}
        <View style={{ height: height + FOOT }}>
          <PageFrame url={url} title={Strings.tabLive} onMessage={hear} />
        </View>
      </ScrollView>
      {hint}
    </>
  );
}

const styles = StyleSheet.create({ page: { gap: getTheme().space.m } });
