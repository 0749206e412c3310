/*
 * Shows the parts of paywalls on one page and opens whole paywalls from it, all fed with the
 * products of `sampleShop`. The session's user is first given the sample offers, since the rows of
 * each sheet are worked out from that user. Each entry of `samples` then becomes a group with its
 * offer list and a button, both opening the same sheet. The paywalls opened from here get purchase
 * functions that do nothing.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { session } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { LimitedSellBanner } from '@/purchase/LimitedSellBanner';
import { LimitedSellTimer } from '@/purchase/LimitedSellTimer';
import { IntroPagerHeader } from '@/purchase/paywalls/components/IntroPagerHeader';
import type { Offered } from '@/purchase/paywalls/components/introduction';
import { OfferList } from '@/purchase/paywalls/components/OfferList';
import { sheetRows } from '@/purchase/paywalls/components/sheetRows';
import type { IAPProductItem } from '@/purchase/state/IAPProductItem';
import { openPaywall } from '@/purchase/state/showPaywall';
import { UpgradeButton } from '@/purchase/UpgradeButton';
import { GalleryButton } from './GalleryButton';
import { Group } from './Group';
import { aurix, cans, lite, offered, premium, star } from './sampleShop';

/**
 * What one sheet is given. `open` spreads it into the screen's props as it is, so a field added
 * here reaches the screen too.
 */
interface Sample extends Offered {
  items: readonly IAPProductItem[];
  freeTrialItem?: IAPProductItem;
}

/**
 * The key is both the title of the group and its React key. The first two entries sell the same
 * cans and differ only in the `hello` scenario.
 */
const samples: Record<string, Sample> = {
  Cans: { type: 'cans', items: cans },
  'Waves, one pack paid with cans': { type: 'cans', scenario: 'hello', items: cans },
  'Used up': { type: 'lite_premium', items: lite },
  'A membership': { type: 'premium', items: premium },
  'The top one': { type: 'premium_aurix', items: aurix },
  'Free days first': { type: 'star_premium', items: star, freeTrialItem: star[1] },
};

/** The parts of paywalls, and the sheet in which most of them end. */
export default function Paywalls({ navigator }: { navigator: Navigator }) {
  // Runs at every render and before `sheetRows` reads the user below. A member who is already
  // signed in is kept and changed in place; a new User is made only when there is none.
  session.user = Object.assign(session.user ?? new User(), offered);
  const open = (sample: Sample) =>
    openPaywall(navigator, {
      screen: 'views.PurchaseIntroViewV2',
      passProps: { ...sample, purchase: async () => {}, purchaseHello: async () => {} },
    });
  const purchase = async () => {};
  const openOne = (item: IAPProductItem) =>
    openPaywall(navigator, {
      screen: 'views.PurchaseIntroView',
      passProps: { type: 'match_premium', item, purchase },
    });
  const openAll = () =>
    openPaywall(navigator, {
      screen: 'views.PurchaseDetailView',
      passProps: { type: 'match_premium', items: star, purchase },
    });
  const openFirstMonth = (item: IAPProductItem) =>
    openPaywall(navigator, {
      screen: 'views.IntroductoryView',
      passProps: { item, purchase, dismiss: () => {} },
    });
  // `as const` keeps the type as the literal `match_premium` instead of widening it to string,
  // which the props of the two sale components could refuse.
  const sale = { type: 'match_premium', navigator, buttonClickEvent: () => {} } as const;
  // The second star item and the first premium one. Either may be undefined if the shop has fewer
  // items, and its button is then left out.
  const [, month] = star;
  const [firstMonth] = premium;
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Group title="While it lasts">
        <UpgradeButton navigator={navigator} />
        <LimitedSellTimer {...sale} dismiss={() => {}} />
        <LimitedSellTimer showTimerOnly />
        <LimitedSellBanner {...sale} />
      </Group>
      <Group title="Whole pages">
        {month && <GalleryButton text="One plan" onPress={() => openOne(month)} />}
        <GalleryButton text="All plans of a kind" onPress={openAll} />
        {firstMonth && (
          <GalleryButton text="The first month" onPress={() => openFirstMonth(firstMonth)} />
        )}
      </Group>
      <Group title="Introduction">
        <View style={styles.wide}>
          <IntroPagerHeader type="premium" />
        </View>
      </Group>
      {Object.entries(samples).map(([title, sample]) => {
        // `preselected` marks a row at the start and isn't kept in state: pressing any row opens
        // the whole sheet and leaves the mark where it is.
        const { rows, preselected } = sheetRows(sample, session.user);
        return (
          <Group key={title} title={title}>
            <OfferList
              offered={sample}
              rows={rows}
              selectedIndex={preselected}
              onPress={() => open(sample)}
            />
            <GalleryButton text={`Open: ${title}`} onPress={() => open(sample)} />
          </Group>
        );
      })}
    </ScrollView>
  );
}

const { space } = getTheme();
/**
 * The negative margin of `wide` cancels the padding of `page`, so the pager header reaches both
 * edges of the screen.
 */
const styles = StyleSheet.create({
  page: { padding: space.l, gap: space.xl },
  wide: { marginHorizontal: -space.l },
});
