/*
 * Looks up the spotlight in the store and shows one of three states: a spinner on a disabled
 * button while the lookup runs, a button that buys, or a message with a retry. A press reports the
 * payment button and then hands the item to `buySpotlight`. The panels that embed it supply the
 * wording and the tracking names.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import type { ScreenTracking } from '@/core/tracking/useScreenTracking';
import { useOneAtATime } from '@/core/useOneAtATime';
import { useReply } from '@/core/useReply';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { findSpotlight } from '@/purchase/products';
import { Button } from '@/ui/Button';
import { LinearGradientButton } from '@/ui/LinearGradientButton';
import { Spinner } from '@/ui/Spinner';
import { textStyles } from '@/ui/textStyles';
import { buySpotlight } from '../state/buySpotlight';

export interface SpotlightOffer {
  /** The button that has opened the panel. */
  source: string;
  navigator: Navigator;
  report: ScreenTracking['spotlightEvent'];
}

interface BuySpotlightProps extends SpotlightOffer {
  paymentButton: string;
  /**
   * Gets the item's `title`. It is also called before the item has come, but that text is hidden.
   */
  textFor: (price: string) => string;
}

/** The button that buys a spotlight, as soon as the store has told its price. */
export function BuySpotlight({
  paymentButton,
  textFor,
  source,
  navigator,
  report,
}: BuySpotlightProps) {
  // The wrapper tells "no answer yet" from "no such item": `{ item: undefined }` is truthy,
  // whereas `store.value` is undefined until the lookup ends.
  const store = useReply(async () => ({ item: await findSpotlight() }));
  const buying = useOneAtATime();
  const item = store.value?.item;
  // Reached when the lookup has failed or has found nothing. While neither value nor error is set,
  // the spinner below is shown instead.
  if (!item && (store.value || store.error))
    return (
      <View style={styles.missing}>
        <Text style={[textStyles.small, styles.text]}>{Strings.cantConnect}</Text>
        <Button tone="quiet" text={Strings.retry} onPress={store.load} />
      </View>
    );

  // Without an item nothing is reported or bought. `once` spans the report and the purchase, so
  // both belong to one guarded run.
  const buy = () =>
    item &&
    buying.once(async () => {
      report({ payment_button: paymentButton });
      await buySpotlight(item, { paymentButton, source }, navigator);
    });
  // The label turns transparent rather than being removed, so the button keeps its height under
  // the spinner.
  const isBusy = !item || buying.isBusy;
  return (
    <View style={styles.offer}>
      <View>
        <LinearGradientButton
          colors={glow}
          text={textFor(item?.title ?? '')}
          textStyle={isBusy && styles.hidden}
          disabled={isBusy}
          action={buy}
        />
        {isBusy && (
          <View style={styles.busy}>
            <Spinner size={20} label={Strings.loading} />
          </View>
        )}
      </View>
      <Text style={[textStyles.caption, styles.text]}>{Strings.spotlight_panel_hint}</Text>
    </View>
  );
}

const glow = ['#C94A00', '#E0243C'] as const;
const styles = StyleSheet.create({
  offer: { alignSelf: 'stretch', gap: getTheme().space.s },
  missing: { alignSelf: 'stretch', gap: getTheme().space.m },
  text: { textAlign: 'center' },
  hidden: { opacity: 0 },
  busy: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
