/*
 * Lays out the shop's gifts as tabs above swipeable pages, and passes a pressed gift to
 * `sendGift`. `giftPages` derives the pages at each drawing; the tabs and the swiping share one
 * position, found from the chosen key or from `openAt`. In a live room it also keeps loading the
 * files that the gifts need to play. Receivers and prices are not its concern: the caller decides
 * who gets a gift and answers whether it was taken.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getEventScheduleName } from '@/core/config/categories';
import { hh } from '@/core/Theme';
import { OrlemLiveViewBtn } from '@/core/tracking/ButtonNames';
import { useInterval } from '@/core/useInterval';
import { useOneAtATime } from '@/core/useOneAtATime';
import { useUser } from '@/core/useUser';
import type { Navigator } from '@/platform/navigator/types';
import { SwipePages } from '@/ui/SwipePages';
import { prepareGifts } from '../files/prepareFiles';
import { EnvelopeCell } from './components/EnvelopeCell';
import { GiftGrid } from './components/GiftGrid';
import { GiftPageView } from './components/GiftPageView';
import { GiftTabs } from './components/GiftTabs';
import { DefaultTabs, type RoomGift } from './giftRules';
import { type GiftPage, giftPages, type Shop } from './state/offer';
import { renewStock, useStock } from './stock';

/** Time until missing files are requested again. */
const RETRY_MS = 15_000;

interface LiveGiftPanelProps {
  shop: Shop;
  /** The event or the category whose page opens first. */
  openAt?: string;
  /** Answers whether the gift was taken. */
  sendGift: (gift: RoomGift) => Promise<boolean>;
  isSoldOut?: (gift: RoomGift) => boolean;
  /** Opens the red envelope, where there is one. */
  openEnvelope?: () => void;
  /** Replaces the keyboard, and leaves room for the conversation. */
  isLow?: boolean;
  navigator: Navigator;
  buttonClickEvent: (button: string) => void;
}

/** All available gifts, on pages by category. One press gives one gift. */
export function LiveGiftPanel({
  shop,
  openAt,
  sendGift,
  isSoldOut,
  openEnvelope,
  isLow = false,
  navigator,
  buttonClickEvent,
}: LiveGiftPanelProps) {
  const me = useUser();
  useStock();
  const { once } = useOneAtATime();
  // The key of a page, missing until the member turns to one. From then on `openAt` no longer
  // counts.
  const [chosen, setChosen] = useState<string>();
  const pages = giftPages(shop);
  // Without the check for undefined, a page that has no event name would match a missing `openAt`.
  const isOpenAt = ({ eventName, category }: GiftPage) =>
    openAt !== undefined && [eventName, category].includes(openAt);
  // Gives -1 when nothing matches, for example when the chosen page has left the shop. `Math.max`
  // turns that into 0, the first page.
  const place = pages.findIndex((page) => (chosen ? page.key === chosen : isOpenAt(page)));
  const shown = pages[Math.max(0, place)];

  const isPlayed = shop.place === 'live';
  const { regionId } = shop;
  useEffect(() => {
    if (isPlayed) prepareGifts(regionId);
  }, [isPlayed, regionId]);
  // Files already loaded or on their way aren't requested twice, so a repeat mainly gives failed
  // ones another try. Outside a live room there is no interval.
  useInterval(() => prepareGifts(regionId), isPlayed ? RETRY_MS : undefined);

  // Noble gifts need a privilege. Without it, or without a known user, the press leads to the
  // level screen and nothing is sent.
  function press(gift: RoomGift) {
    if (gift.category === DefaultTabs.noble && !me?.checkVLevelPrivilege({ type: 'noble_gift' }))
      return navigator.push({ screen: 'views.VipBadgeLevelView' });
    void once(async () => {
      // A refused gift suggests that the stock shown is outdated, so it is renewed for that gift.
      if (!(await sendGift(gift))) renewStock(gift);
    });
  }
  // Remembers the key and not the position, so the same page stays open when others appear before
  // it: a page that moves from 2 to 3 is found again at 3. The page is returned for the report of
  // the tabs; swiping ignores it.
  function turn(to: number) {
    const page = pages[to];
    setChosen(page?.key);
    return page;
  }
  // The press is reported even when the event has no page to open.
  function openEvent({ event }: GiftPage) {
    buttonClickEvent(`${OrlemLiveViewBtn.ClickLiveCampaign}_${event?.title}`);
    const url = event?.event_page_url;
    const showEventSchedule = getEventScheduleName();
    if (url) navigator.push({ screen: 'views.BrowserView', passProps: { url, showEventSchedule } });
  }

  // A shop without pages draws nothing. This has to come after the hooks, which React needs in the
  // same order at each drawing.
  if (!shown) return null;
  return (
    <View>
      <GiftTabs
        pages={pages}
        page={Math.max(0, place)}
        onChange={(to) =>
          buttonClickEvent(`${OrlemLiveViewBtn.ClickLiveGiftTab}_${turn(to)?.category}`)
        }
      />
      <View style={[styles.pages, isLow && styles.low]}>
        <SwipePages
          page={Math.max(0, place)}
          onChange={turn}
          pages={pages.map((page) => (
            <GiftPageView key={page.key} page={page} openEvent={() => openEvent(page)}>
              <GiftGrid
                gifts={page.gifts}
                isPlayed={isPlayed}
                isSoldOut={isSoldOut}
                onPress={press}
                first={
                  openEnvelope &&
                  page.category === DefaultTabs.normal && <EnvelopeCell onPress={openEnvelope} />
                }
              />
            </GiftPageView>
          ))}
        />
      </View>
    </View>
  );
}

/**
 * The share of the screen height counts on small screens, the fixed limit on tall ones. At a
 * height of 800, `pages` gets 268 since 288 is too much, and `low` gets 224.
 */
const styles = StyleSheet.create({
  // Shows a part of the next row, so that members scroll.
  pages: { height: Math.min(268, hh * 0.36) },
  low: { height: Math.min(232, hh * 0.28) },
});
