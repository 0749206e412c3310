/*
 * Assembles the paywall sheet: pager header, offers, optional buttons to other products, small
 * print and the buy button. It holds no state of its own; the rows, the selected index and the
 * busy flag come in as props, and each press goes out through a callback. Three helpers decide
 * from the user's configuration and the kind of offer which extras appear, and an undefined answer
 * leaves the extra out.
 */
import { StyleSheet, Text } from 'react-native';
import { underWhite } from '@/core/contrast';
import { RemoteConfigManager } from '@/core/RemoteConfigManager';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { ModalView } from '@/platform/focus';
import { Pressable } from '@/platform/pressable';
import { Button } from '@/ui/Button';
import { gradientGround } from '@/ui/gradientGround';
import { LoadingOverlay } from '@/ui/LoadingOverlay';
import { Sheet } from '@/ui/panel/Sheet';
import { textStyles } from '@/ui/textStyles';
import type { IntroPager } from '../../PurchaseController';
import type { PlanDisplayItem } from '../../state/PurchaseItemFormatter';
import { BuyButton } from './BuyButton';
import { IntroPagerHeader, productNames } from './IntroPagerHeader';
import { introductionOf, type Offered } from './introduction';
import { OfferList } from './OfferList';
import { SmallPrint } from './SmallPrint';

/**
 * purchase receives a button name and no plan, so the parent has to know which row is selected. It
 * learns that from itemOnPress, and must pass the result back as selectedIndex.
 */
interface PaywallSheetBodyProps extends Offered {
  initIntroIndex?: IntroPager;
  rows: readonly PlanDisplayItem[];
  selectedIndex: number;
  indicatorVisible: boolean;
  dismiss: () => void;
  purchase: (paymentButton: string) => void;
  itemOnPress: (index: number) => void;
  showMoreProducts: () => void;
  showPremiumProducts: () => void;
  showPremiumAurixProducts: () => void;
  goTerms: () => void;
}

/** Offers a plan to members who look at cans. */
function upgradeOf(user: User | undefined, { type, scenario }: Offered) {
  const { show_upgrade_button, upgrade_hint, upgrade_cta } = user?.cansIntroV2Config ?? {};
  // Someone who came to cans from one of these two scenarios isn't shown the upgrade.
  const isElsewhere = scenario === 'call_angel' || scenario === 'hello';
  if (type !== 'cans' || !show_upgrade_button || isElsewhere || user?.membership?.is_premium)
    return undefined;
  // The button's text is required, since a button can't do without one. The hint may be missing,
  // and its line is then empty.
  return upgrade_cta ? { hint: upgrade_hint, text: upgrade_cta } : undefined;
}

function moreOf(user: User | undefined, { type }: Offered) {
  const { show_promoted_item_only, more_cta } = user?.vipIntroV2Config ?? {};
  // When the configuration shows the promoted plan alone, the others need a way in, which is the
  // button made from more_cta.
  const isAlone = type === 'premium' && show_promoted_item_only;
  // With the weekly plan enabled the button is left out, and OfferList shows the rows as a list
  // under the same setting, unless the horizontal experiment is on.
  return isAlone && !RemoteConfigManager.sharedInstance().isAurixWeeklyPlanEnable()
    ? more_cta
    : undefined;
}

function hintOf(user: User | undefined, { type }: Offered, row?: PlanDisplayItem) {
  const hint = user?.iapIntroductoryConfigV2?.detail?.iap_hint;
  // The hint is about the price of a trial plan, so it needs a loaded row and one of the two trial
  // kinds.
  if (!hint || !row || (type !== 'star_premium' && type !== 'match_premium')) return undefined;
  // The hint is a template filled with the total price. A missing price becomes an empty string,
  // so the word "undefined" can't end up in the text.
  return Strings.formatString(hint, row.total_price ?? '');
}

/** The layout of the sheet; its screen handles the buttons. */
export function PaywallSheetBody({
  initIntroIndex,
  rows,
  selectedIndex,
  indicatorVisible,
  dismiss,
  purchase,
  itemOnPress,
  ...props
}: PaywallSheetBodyProps) {
  const user = useUser();
  const { type, scenario } = props;
  // Just the two fields the children and helpers need, without the callbacks that are also left in
  // props.
  const offered = { type, scenario };
  const { dialog_color } = introductionOf(user, offered) ?? {};
  const upgrade = upgradeOf(user, offered);
  const more = moreOf(user, offered);
  // The pressable that fills the screen comes before the sheet and so lies beneath it: a tap
  // beside the sheet dismisses, a tap on it doesn't. It is hidden from screen readers and the tab
  // order, as the sheet has its own way to close. With no rows the foot is left out, so nothing
  // can be bought before offers have loaded. The hint uses rows[0], the same row that OfferList
  // shows for trial kinds.
  return (
    <ModalView isScreen aria-label={productNames[type] ?? Strings.buyCans} style={styles.screen}>
      <Pressable aria-hidden tabIndex={-1} onPress={dismiss} style={StyleSheet.absoluteFill} />
      <Sheet
        head={<IntroPagerHeader {...offered} initIntroIndex={initIntroIndex} />}
        headStyle={[
          styles.head,
          dialog_color &&
            gradientGround(`linear-gradient(${underWhite(dialog_color)}, ${surface.high})`),
        ]}
        close={dismiss}
        foot={rows.length > 0 && <BuyButton offered={offered} purchase={purchase} />}
      >
        <OfferList
          offered={offered}
          rows={rows}
          selectedIndex={selectedIndex}
          onPress={itemOnPress}
        />
        {upgrade && (
          <>
            <Text style={[textStyles.small, styles.text]}>{upgrade.hint}</Text>
            <Button tone="quiet" text={upgrade.text} onPress={props.showPremiumProducts} />
          </>
        )}
        {more && <Button tone="quiet" text={more} onPress={props.showMoreProducts} />}
        {type === 'premium' && (
          <Button
            tone="quiet"
            text={Strings.iapProduct_premiumAurix}
            textStyle={styles.gold}
            onPress={props.showPremiumAurixProducts}
          />
        )}
        <SmallPrint
          isPlan={type !== 'cans'}
          hint={hintOf(user, offered, rows[0])}
          // These plans are used up, and don't renew.
          renewal={type === 'lite_premium' ? '' : undefined}
          goTerms={props.goTerms}
        />
      </Sheet>
      {indicatorVisible && <LoadingOverlay styles={styles.veil} />}
    </ModalView>
  );
}

const { surface } = getTheme();
/**
 * The head's padding is zero because the pager's pages are as wide as the window.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  head: { paddingHorizontal: 0, paddingTop: 0, paddingBottom: 0 },
  text: { textAlign: 'center' },
  gold: { color: '#FFE190' },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: surface.veil },
});
