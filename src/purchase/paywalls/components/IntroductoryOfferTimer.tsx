import { StyleSheet, Text, type TextStyle } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useSecondsLeft } from '@/core/useSecondsLeft';
import type { IntroductoryOffer } from '@/models/user/purchaseFields';
import { textStyles } from '@/ui/textStyles';
import { endOfOffer, timeText } from '../../state/timedOffers';

interface IntroductoryOfferTimerProps {
  config: IntroductoryOffer;
  textStyle?: TextStyle;
}

/** The time left of the offer. It can still be taken afterwards, and the text says so. */
export const IntroductoryOfferTimer = ({ config, textStyle }: IntroductoryOfferTimerProps) => (
  <Text role="timer" style={[textStyles.strong, styles.text, textStyle]}>
    {timeText(config.purchase_desc, useSecondsLeft(endOfOffer(config)))}
  </Text>
);

const styles = StyleSheet.create({
  text: { textAlign: 'center', fontVariant: ['tabular-nums'], color: getTheme().text.danger },
});
