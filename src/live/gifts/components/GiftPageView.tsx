/*
 * Puts a page of gifts into a scroll view, with the event's banner above and an explanation below
 * the upgrade gifts. The parent draws the gifts and passes them as children; the page's own list
 * only decides whether there is anything to show.
 */
import type { ReactNode } from 'react';
import { Image, ScrollView, StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { oneStop } from '@/platform/focus';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { DefaultTabs } from '../giftRules';
import type { GiftPage } from '../state/offer';

/**
 * Categories outside this table give undefined, so their empty page shows a blank text.
 */
const nothing = (category: string): string | undefined =>
  ({
    [DefaultTabs.my_presents]: Strings.liveGiftPanel_emptyBag,
    [DefaultTabs.gashapon]: Strings.liveGiftPanel_emptyRandomBag,
    [DefaultTabs.upgrade]: Strings.liveGiftPanel_emptyUpgradeGifts,
  })[category];

interface GiftPageViewProps {
  page: GiftPage;
  openEvent: () => void;
  children: ReactNode;
}

/** A page of gifts, below the banner of its event, if any. */
export function GiftPageView({ page, openEvent, children }: GiftPageViewProps) {
  const { category, event, gifts } = page;
  // This returns before the scroll view, so an empty page draws neither the banner nor the
  // children, even if the children hold something besides gifts.
  if (gifts.length === 0)
    return <Text style={[textStyles.small, styles.nothing]}>{nothing(category)}</Text>;
  return (
    <ScrollView {...oneStop} nestedScrollEnabled contentContainerStyle={styles.page}>
      {typeof event?.banner === 'string' && (
        <Tappable aria-label={event.name} onPress={openEvent}>
          <Image source={{ uri: event.banner }} style={styles.banner} />
        </Tappable>
      )}
      {children}
      {category === DefaultTabs.upgrade && (
        <Text style={[textStyles.caption, styles.note]}>
          {Strings.liveGiftPanel_upgradeGiftsDesc}
        </Text>
      )}
    </ScrollView>
  );
}

const { radius, space } = getTheme();
const styles = StyleSheet.create({
  page: { paddingVertical: space.s },
  banner: {
    height: 72,
    marginHorizontal: space.m,
    marginBottom: space.s,
    borderRadius: radius.m,
  },
  note: { textAlign: 'center', paddingHorizontal: space.l, paddingVertical: space.s },
  nothing: { textAlign: 'center', padding: space.xxl },
});
