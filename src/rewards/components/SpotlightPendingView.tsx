/*
 * Lays out the offer from top to bottom: the member's face with the light off, a description, two
 * gains and the buy button. `BuySpotlight` does the loading and the purchase; this view only
 * passes the offer on and adds the tracking name and the wording with the price.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { SpotlightBtn } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import { ImageAssets } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';
import { BuySpotlight, type SpotlightOffer } from './BuySpotlight';
import { SpotlightFace } from './SpotlightFace';

/** The spotlight's benefits, and its price. */
export const SpotlightPendingView = (offer: SpotlightOffer) => (
  <View style={styles.view}>
    <SpotlightFace />
    <Text style={[textStyles.body, styles.text]}>
      {Strings.spotlight_pending_purchase_panel_desc}
    </Text>
    <View style={styles.gains}>
      <Gain text={Strings.spotlight_pending_purchase_panel_feature_1} />
      <Gain text={Strings.spotlight_pending_purchase_panel_feature_2} />
    </View>
    <BuySpotlight
      {...offer}
      paymentButton={SpotlightBtn.Purchase}
      textFor={(price) => Strings.formatString(Strings.spotlight_pending_purchase_panel_cta, price)}
    />
  </View>
);

/**
 * Used above its definition, which works because it is looked up only when the view renders.
 */
const Gain = ({ text }: { text: string }) => (
  <View style={styles.gain}>
    <Image source={ImageAssets.icon_ratio_check} style={styles.check} />
    <Text style={[textStyles.strong, styles.words]}>{text}</Text>
  </View>
);

const { space } = getTheme();
/**
 * `flexShrink` on the words lets a long gain wrap beside its check mark instead of running out of
 * the row.
 */
const styles = StyleSheet.create({
  view: { alignItems: 'center', gap: space.m },
  text: { textAlign: 'center' },
  gains: { gap: space.s, marginBottom: space.s },
  gain: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  check: { width: 20, height: 20 },
  words: { flexShrink: 1 },
});
