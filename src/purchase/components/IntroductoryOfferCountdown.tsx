/*
 * Counts down to the end of an introductory offer in a small pill. `endOfOffer` turns the offer
 * into an end, `useSecondsLeft` into seconds, and the formatter into text.
 */
import { StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { secondToHourFormatter } from '@/core/time/clockTexts';
import { useSecondsLeft } from '@/core/useSecondsLeft';
import type { IntroductoryOffer } from '@/models/user/purchaseFields';
import { textStyles } from '@/ui/textStyles';
import { endOfOffer } from '../state/timedOffers';

/** The time left of the offer for the first month. */
export function IntroductoryOfferCountdown({ offer }: { offer: IntroductoryOffer }) {
  const seconds = useSecondsLeft(endOfOffer(offer));
  // An offer that is over leaves no pill at 0. The return stands after the hook, which React needs
  // to be called in each render.
  if (seconds === 0) return null;
  return (
    <Text role="timer" style={[textStyles.caption, styles.pill]}>
      {secondToHourFormatter(seconds)}
    </Text>
  );
}

const { space, radius, olDarkGrey } = getTheme();
/**
 * Digits of equal width keep the pill from changing size at each second.
 */
const styles = StyleSheet.create({
  pill: {
    overflow: 'hidden',
    lineHeight: 20,
    paddingHorizontal: space.xs,
    borderRadius: radius.round,
    fontVariant: ['tabular-nums'],
    color: '#5BB7FF',
    backgroundColor: olDarkGrey,
  },
});
