/*
 * Shows a row of banners one page at a time and reports those that come into view. Two things turn
 * the page, a timer and the member's scrolling, and both end in `show`, which keeps the current
 * index in state and ignores a repeat of it. A press is reported first and then handed to
 * `openBanner`, which runs the banner's action.
 */
import { useRef, useState } from 'react';
import { FlatList, Image, StyleSheet } from 'react-native';
import type { ActionBanner as Banner } from '@/core/config/banners';
import { getTheme, ww } from '@/core/Theme';
import { BannerType } from '@/core/tracking/ButtonNames';
import type { ScreenTracking } from '@/core/tracking/useScreenTracking';
import { useTurns } from '@/core/useTurns';
import { leftToRight } from '@/platform/direction';
import { movementWanted } from '@/platform/movement';
import type { Navigator } from '@/platform/navigator/types';
import { Tappable } from '../Tappable';
import { openBanner } from './openBanner';

interface ActionBannerProps {
  banners: readonly Banner[];
  /** The place, for tracking. */
  place: 'match' | 'forum' | 'angel' | 'live' | 'liveBelt';
  navigator: Navigator;
  bannerEvent: ScreenTracking['bannerEvent'];
  /** Runs when the member follows the banner's host. */
  onFollowed: () => void;
}

const TURN_MS = 10_000;

const nameOf = (banner?: Banner) => banner?.banner_title ?? banner?.name_id;

/** Banners with actions, shown in turn. */
export function ActionBanner({
  banners,
  place,
  navigator,
  bannerEvent,
  onFollowed,
}: ActionBannerProps) {
  const list = useRef<FlatList<Banner>>(null);
  // Undefined until the first layout, so that `show(0)` from `onLayout` counts as a change and the
  // first banner's view is reported too.
  const [shown, setShown] = useState<number>();
  const report = (type: string, banner?: Banner, more = {}) =>
    bannerEvent({ type, source: `${place}_banner`, banner_name: nameOf(banner), ...more });

  function show(index: number) {
    // Scroll events arrive many times during one swipe, and only a new index may be reported. An
    // index without a banner, such as 0 in an empty list, is dropped.
    if (index === shown || !banners[index]) return;
    setShown(index);
    report(BannerType.View, banners[index]);
  }
  useTurns(
    () => {
      // Wraps around: with 3 banners, index 2 gives (2 + 1) % 3 = 0.
      const index = ((shown ?? 0) + 1) % banners.length;
      list.current?.scrollToOffset({ offset: index * WIDTH, animated: movementWanted() });
      show(index);
    },
    banners.length > 1 ? TURN_MS : undefined,
  );

  function press(banner: Banner) {
    const { action = '', user_id, article_id } = banner;
    // Spreading `false` adds nothing, so an id is sent only with the actions listed for it.
    report(BannerType.Click, banner, {
      ...(['profile', 'follow', 'live'].includes(action) && { userId: user_id }),
      ...(action === 'article' && { articleId: article_id }),
    });
    void openBanner(banner, navigator, onFollowed);
  }

  return (
    <FlatList
      ref={list}
      horizontal
      pagingEnabled
      data={banners}
      keyExtractor={(banner, index) => `${index} ${nameOf(banner)}`}
      showsHorizontalScrollIndicator={false}
      onLayout={() => show(0)}
      onScroll={({ nativeEvent }) => show(Math.round(nativeEvent.contentOffset.x / WIDTH))}
      scrollEventThrottle={100}
      style={[leftToRight, styles.strip]}
      renderItem={({ item }) => (
        <Tappable aria-label={nameOf(item)} onPress={() => press(item)}>
          <Image
            source={{ uri: item.img_url ?? item.banner_url ?? item.banner }}
            style={styles.picture}
          />
        </Tappable>
      )}
    />
  );
}

const { radius, space } = getTheme();
/**
 * A page of the list is exactly as wide as a picture, so offsets and indexes convert by this width
 * alone: index 2 lies at 2 * WIDTH.
 */
const WIDTH = ww - 2 * space.l;
const HEIGHT = 0.276 * (ww - space.l);
const styles = StyleSheet.create({
  strip: {
    flexGrow: 0,
    alignSelf: 'center',
    width: WIDTH,
    height: HEIGHT,
    borderRadius: radius.l,
  },
  picture: { width: WIDTH, height: HEIGHT },
});
