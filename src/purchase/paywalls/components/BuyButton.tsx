/*
 * Renders the button that starts a purchase and picks its wording and look. The wording comes from
 * the kind of offer, the app version check and the introduction configured for the user; the look
 * comes from a remote switch. Pressing it hands the parent a tracking name that tells the two
 * looks apart, and the parent does the buying.
 */
import { StyleSheet } from 'react-native';
import { RemoteConfigManager } from '@/core/RemoteConfigManager';
import { isCurrentVeriosnAwesome } from '@/core/session/member';
import { getTheme } from '@/core/Theme';
import { PurchasePaymentBtn } from '@/core/tracking/ButtonNames';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { Button } from '@/ui/Button';
import { type GradientColors, LinearGradientButton } from '@/ui/LinearGradientButton';
import { introductionOf, type Offered } from './introduction';

interface BuyButtonProps {
  offered: Offered;
  /** Receives the button's name for tracking. */
  purchase: (paymentButton: string) => void;
}

const gold: GradientColors = ['#B8A97E', '#614805'];

/** Buys the chosen offer. Its two looks are an experiment. */
export function BuyButton({ offered, purchase }: BuyButtonProps) {
  const { buy_cta } = introductionOf(useUser(), offered) ?? {};
  const { type } = offered;
  const isTrial = type === 'star_premium' || type === 'match_premium';
  // The version check wins over the configured text, but for the two trial kinds alone. An empty
  // buy_cta counts as missing because of ||, so the button is never left blank by it.
  const text =
    isTrial && isCurrentVeriosnAwesome()
      ? Strings.freeTrialAwesomeCTA
      : buy_cta || Strings.continue;
  const { ContinueTierV1, ContinueTierV2 } = PurchasePaymentBtn;
  if (!RemoteConfigManager.sharedInstance().isAurixWeeklyPlanEnable())
    return (
      <Button
        text={text}
        onPress={() => purchase(ContinueTierV1)}
        style={styles.high}
        textStyle={styles.large}
      />
    );
  // Without colors the gradient button falls back on its own default; premium_aurix alone gets
  // gold.
  return (
    <LinearGradientButton
      text={text}
      colors={type === 'premium_aurix' ? gold : undefined}
      action={() => purchase(ContinueTierV2)}
      backgroundStyle={styles.wide}
    />
  );
}

const styles = StyleSheet.create({
  high: { minHeight: 56, borderRadius: 28 },
  large: { fontSize: getTheme().type.title, fontWeight: '800' },
  wide: { minHeight: 48 },
});
