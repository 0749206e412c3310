/*
 * Shows the products of one type as cards, with a featured one set apart when there is one. Card
 * presses share one path: the attempt is remembered, then the paywall hook receives the item with
 * a payment name that tells the featured card from the listed ones. Closing by hand reads that
 * memory to decide on the reward dialog. Unmounting, for whatever reason, tells of the other way
 * to pay unless the page sells cans.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme, isSmallScreen } from '@/core/Theme';
import { PurchasePaymentBtn } from '@/core/tracking/ButtonNames';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useScreenView } from '@/core/tracking/useScreenView';
import { useBackHandler } from '@/core/useBackHandler';
import { useUser } from '@/core/useUser';
import type { ScreenProps } from '@/platform/navigator/types';
import { Icon } from '@/ui/Icon';
import { textStyles } from '@/ui/textStyles';
import type { IAPProductItem } from '../../state/IAPProductItem';
import { tellOtherWay } from '../../state/outcomes';
import { PaywallTracker } from '../../state/PaywallTracker';
import { Benefits } from '../components/Benefits';
import { IntroPagerHeader } from '../components/IntroPagerHeader';
import { introductionOf } from '../components/introduction';
import { PaywallPage } from '../components/PaywallPage';
import { ProgramCard } from '../components/ProgramCard';
import { listTitleOf, pitchOf, programsOf } from '../components/programs';
import { SmallPrint } from '../components/SmallPrint';
import { TierLight } from '../components/TierLight';
import { tiers } from '../components/tiers';
import { usePaywall } from '../state/usePaywall';

/** All products of a kind, on one page. */
export default function PurchaseDetailView(props: ScreenProps<'views.PurchaseDetailView'>) {
  const { navigator, type, items, introBtnEvent, showCansRewardDialog } = props;
  const { introPageEvent } = useScreenTracking('PurchaseDetailView');
  useScreenView('PurchaseDetailView');
  // The local close is not handed over here, so leaving after a purchase does not pass through the
  // reward dialog.
  const { isBusy, buy, openTerms } = usePaywall(props);
  const user = useUser();
  // Sorted once per mount, so a refreshed user or a new items array does not move the cards while
  // the page is open.
  const [{ featured, entries }] = useState(() => programsOf(type, items));
  // A ref is enough, since nothing drawn depends on it, and close reads the current value without
  // a render in between.
  const hasTriedToBuy = useRef(false);

  const appeared = useEffectEvent(() => {
    // Only this type reports a view here, and only if the opener said which button led to the
    // page.
    if (type !== 'premium_aurix' || !introBtnEvent) return;
    const { btnName = '', btnFeature = '' } = introBtnEvent;
    PaywallTracker.paywallViewed(type, introBtnEvent);
    introPageEvent(btnName, btnFeature);
  });
  const closed = useEffectEvent(() => type !== 'cans' && void tellOtherWay(navigator));
  // The cleanup runs on unmount, so it covers closing by hand, the back press and a purchase
  // alike. The empty list keeps it from running between renders.
  useEffect(() => {
    appeared();
    return () => void closed();
  }, []);

  function close() {
    if (hasTriedToBuy.current) showCansRewardDialog?.();
    navigator.close();
  }
  // Back takes the same way as the page's close button; otherwise it would skip the reward dialog
  // after an attempt.
  useBackHandler(() => {
    close();
    return true;
  });

  // Takes the payment name first and the item second, and returns the press handler. The featured
  // card of "premium_aurix" sends "premium_aurix_immediate_subscription_tier_v1"; other types send
  // the name without that prefix. The attempt is noted before buy, so a cancelled payment counts
  // too.
  const buyBy = (paymentButton: string) => (item: IAPProductItem) => () => {
    hasTriedToBuy.current = true;
    buy(item, type === 'premium_aurix' ? `premium_aurix_${paymentButton}` : paymentButton);
  };
  const buyFeatured = buyBy(PurchasePaymentBtn.ImmediateSubscriptionTierV1);
  const buyListed = buyBy(PurchasePaymentBtn.MoreTierV1);

  // An introduction counts only when it is enabled. Its pager then takes the place of the picture,
  // title, description and benefits, and its dialog_color, if set, wins over the tier's colour for
  // the backdrop. The cards keep the tier's colour. Cans have no introduction.
  const { picture, colour } = tiers[type];
  const introduction = type === 'cans' ? undefined : introductionOf(user, { type });
  const { title, text, desc, points } = pitchOf(type, user);
  const listTitle = listTitleOf(type);
  return (
    <PaywallPage
      close={close}
      isBusy={isBusy}
      backdrop={
        <TierLight colour={(introduction?.enabled && introduction.dialog_color) || colour} />
      }
    >
      {introduction?.enabled ? (
        <View style={styles.wide}>
          <IntroPagerHeader type={type} />
        </View>
      ) : (
        <View style={styles.head}>
          <Image source={picture} style={styles.picture} />
          <Text role="heading" style={[textStyles.large, styles.text]}>
            {title}
          </Text>
          {text && <Text style={[textStyles.body, styles.text]}>{text}</Text>}
        </View>
      )}
      {featured && (
        <ProgramCard
          isFeatured
          entry={featured}
          colour={colour}
          onPress={buyFeatured(featured.item)}
        />
      )}
      {!introduction?.enabled && (
        <>
          {desc && <Text style={textStyles.body}>{desc}</Text>}
          <Benefits
            lines={points}
            mark={() => <Icon name="icon_star" size={20} color={colour} />}
          />
        </>
      )}
      {listTitle && (
        <Text role="heading" style={textStyles.title}>
          {listTitle}
        </Text>
      )}
      {entries.map((entry) => (
        <ProgramCard
          key={entry.item.id}
          entry={entry}
          colour={colour}
          isFeatured={entry.item.highlight}
          onPress={buyListed(entry.item)}
        />
      ))}
      <SmallPrint isPlan={type !== 'cans'} goTerms={openTerms} />
    </PaywallPage>
  );
}

const { space } = getTheme();
const SIZE = isSmallScreen() ? 96 : 128;
/**
 * The negative margin widens the pager by space.l on each side, beyond the column that holds the
 * other content.
 */
const styles = StyleSheet.create({
  wide: { marginHorizontal: -space.l },
  head: { alignItems: 'center', gap: space.xs },
  picture: { width: SIZE, height: SIZE },
  text: { textAlign: 'center' },
});
