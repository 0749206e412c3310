/*
 * Chooses how a product's offers are laid out and reports which one was pressed. Trial kinds get a
 * single card, a lone offer or a list product gets rows, and the rest get cards in a horizontal
 * scroller. The selection lives in the parent: this component receives an index into rows and
 * passes the pressed index back.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { RemoteConfigManager } from '@/core/RemoteConfigManager';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { textStyles } from '@/ui/textStyles';
import type { PlanDisplayItem } from '../../state/PurchaseItemFormatter';
import type { Offered } from './introduction';
import { OfferCard } from './OfferCard';
import { OfferRow } from './OfferRow';
import { offerWords } from './offerWords';
import { TrialCard } from './TrialCard';

interface OfferListProps {
  offered: Offered;
  rows: readonly PlanDisplayItem[];
  selectedIndex: number;
  onPress: (index: number) => void;
}

/** Large plans stand below each other, except in the experiment that shows them side by side. */
function isList({ type }: Offered, user?: User): boolean {
  // Comes first so that the experiment overrides the list even for premium_aurix. A single offer
  // is still shown as a row, as OfferList checks the length itself.
  if (user?.shouldShowPaywallHorizontalEnable()) return false;
  if (type === 'premium_aurix') return true;
  const { show_promoted_item_only } = user?.vipIntroV2Config ?? {};
  // All three conditions must hold. The sheet's "more" button uses the same setting with the
  // weekly plan switched off, so a premium offer gets either that button or this list.
  return (
    type === 'premium' &&
    Boolean(show_promoted_item_only) &&
    RemoteConfigManager.sharedInstance().isAurixWeeklyPlanEnable()
  );
}

/** The offers to choose from. */
export function OfferList({ offered, rows, selectedIndex, onPress }: OfferListProps) {
  const user = useUser();
  const { type } = offered;
  const [first] = rows;
  // Covers an empty array, and also narrows first to a defined row for the code below.
  if (!first)
    return <Text style={[textStyles.body, styles.none]}>{Strings.iapProductsNotLoad}</Text>;
  // Further rows are ignored for these kinds, so the press always reports index 0.
  if (type === 'star_premium' || type === 'match_premium')
    return <TrialCard row={first} onPress={() => onPress(0)} />;

  // Takes the component as a parameter, since rows and cards need the same props, keys and
  // selection. The item ids serve as keys and must differ within rows.
  const offers = (Offer: typeof OfferCard) =>
    rows.map((row, index) => (
      <Offer
        key={row.item.id}
        type={type}
        words={offerWords(row, offered, user)}
        selected={index === selectedIndex}
        onPress={() => onPress(index)}
      />
    ));
  if (rows.length === 1 || isList(offered, user))
    return (
      <View role="radiogroup" style={styles.list}>
        {offers(OfferRow)}
      </View>
    );
  // The radiogroup sits inside the scroller and grows with it, so a few cards fill the width and
  // many run past the edge.
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.line}
      contentContainerStyle={styles.cards}
    >
      <View role="radiogroup" style={styles.group}>
        {offers(OfferCard)}
      </View>
    </ScrollView>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  none: { paddingVertical: space.xl, textAlign: 'center' },
  list: { gap: space.s },
  // Cards that don't fit scroll to the edge of the sheet.
  line: { flexGrow: 0, marginHorizontal: -space.l },
  cards: { flexGrow: 1, paddingHorizontal: space.l },
  group: { flexGrow: 1, flexDirection: 'row', gap: space.s },
});
