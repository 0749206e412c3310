/*
 * Shows a product's name and its benefit pages in a horizontal pager that turns by itself. The
 * scroll position is the source of truth: both a swipe and the timer move the scroll view, its
 * scroll event sets the page number, and that number lights the dot and starts the next wait. With
 * fewer than two pages there are no dots, no swiping and no timer.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { session } from '@/core/session/state';
import { getTheme, isSmallScreen, ww } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { leftToRight } from '@/platform/direction';
import { movementWanted } from '@/platform/movement';
import { textStyles } from '@/ui/textStyles';
import type { IntroPager } from '../../PurchaseController';
import type { PurchaseKind } from '../../state/kinds';
import { IntroPageView } from './IntroPageView';
import { introPagesOf, type Offered } from './introduction';

interface IntroPagerHeaderProps extends Offered {
  /** The page to show alone. */
  initIntroIndex?: IntroPager;
}

/**
 * A kind without an entry, such as cans, gets no heading here, and the sheet then needs another
 * label. The strings are read once, when the module loads.
 */
export const productNames: { readonly [K in PurchaseKind]?: string } = {
  premium_aurix: Strings.iapProduct_premiumAurix,
  premium: Strings.iapProduct_quenby,
  star_premium: Strings.iapProduct_star,
  match_premium: Strings.iapProduct_match,
};

const TURN_MS = 5000;

/** The benefits of a product, in pictures: only the page about the wanted one, or all in turn. */
export function IntroPagerHeader(props: IntroPagerHeaderProps) {
  // The initializer runs on the first render alone, so the pages stay the same even if the user or
  // the props change later. Their indexes are therefore stable keys.
  const [pages] = useState(() => introPagesOf(session.user, props));
  const view = useRef<ScrollView>(null);
  const [page, setPage] = useState(0);
  // Each change of page clears the old timer and starts a new one, so a swipe gives the new page
  // its full time. The cleanup also stops the timer on unmount.
  useEffect(() => {
    if (pages.length < 2 || !movementWanted()) return;
    // The remainder leads from the last page back to the first: with three pages, page 2 gives (2
    // + 1) % 3 = 0 and an offset of 0. The page state isn't set here; onScroll does that as the
    // view moves, and without it the turning would stop after one step.
    const turn = () => view.current?.scrollTo({ x: ((page + 1) % pages.length) * ww });
    const timer = setTimeout(turn, TURN_MS);
    return () => clearTimeout(timer);
  }, [pages, page]);

  const { type } = props;
  // Pages and dots are both forced left to right, so the offset grows with the page number.
  // Rounding switches the dot halfway: at a width of 400, an offset of 250 is 0.625 and counts as
  // page 1.
  return (
    <View style={[styles.header, pages.length > 0 && styles.tall]}>
      {productNames[type] && (
        <Text
          role="heading"
          style={[textStyles.title, styles.product, type === 'premium_aurix' && styles.aurix]}
        >
          {productNames[type]}
        </Text>
      )}
      <ScrollView
        ref={view}
        horizontal
        pagingEnabled
        scrollEnabled={pages.length > 1}
        showsHorizontalScrollIndicator={false}
        onScroll={({ nativeEvent }) => setPage(Math.round(nativeEvent.contentOffset.x / ww))}
        scrollEventThrottle={100}
        style={leftToRight}
      >
        {pages.map((content, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: pages keep their places
          <IntroPageView key={place} page={content} />
        ))}
      </ScrollView>
      {pages.length > 1 && (
        <View aria-hidden style={[styles.dots, leftToRight]}>
          {pages.map((_, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: as above
            <View key={place} style={[styles.dot, place !== page && styles.other]} />
          ))}
        </View>
      )}
    </View>
  );
}

const { radius, space, touch } = getTheme();
const styles = StyleSheet.create({
  header: { width: ww, minHeight: 64 },
  tall: { height: isSmallScreen() ? 220 : 270 },
  // Level with the button that closes the paywall.
  product: { marginTop: space.m, lineHeight: touch, textAlign: 'center' },
  aurix: { color: '#FFE190' },
  dots: {
    position: 'absolute',
    bottom: 10,
    alignSelf: 'center',
    flexDirection: 'row',
    gap: space.s,
  },
  dot: { width: 6, height: 6, borderRadius: radius.round, backgroundColor: 'white' },
  other: { opacity: 0.4 },
});
