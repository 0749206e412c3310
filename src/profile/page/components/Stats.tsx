/*
 * Draws the member's counts side by side, and the price of a call where the viewer pays with cans.
 * The counts are shortened by thousandToK, and each pair of number and label is drawn by Figure.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { textStyles } from '@/ui/textStyles';
import { useShown } from '../state/ShownProfile';
import { thousandToK } from '../state/words';

/** The numbers of calls, visits and followers. */
export function Stats() {
  const { callCount, viewedCount, followersCount, price } = useShown().member;
  const viewer = useUser();
  // Undefined without a viewer or a membership, which counts as not free.
  const isCallFree = viewer?.membership?.is_star_premium;
  // Boolean() matters for the followers: a bare 0 would itself be rendered, and React Native does
  // not allow a number outside a Text. The price is "0" for free calls or when none is known;
  // otherwise a price of 25 gives "25", and the label changes with it.
  return (
    <View style={styles.row}>
      <Figure value={thousandToK(callCount)} label={Strings.callRequests} />
      <Figure value={thousandToK(viewedCount)} label={Strings.views} />
      {Boolean(followersCount) && (
        <Figure value={thousandToK(followersCount)} label={Strings.followListView_follower} />
      )}
      {viewer?.isCansPaymentEnabled() && (
        <Figure
          value={String(isCallFree ? 0 : (price ?? 0))}
          label={isCallFree ? Strings.freeChat : Strings.cansPerMin}
        />
      )}
    </View>
  );
}

const Figure = ({ value, label }: { value: string; label: string }) => (
  <View style={styles.figure}>
    <Text style={textStyles.title}>{value}</Text>
    <Text style={[textStyles.caption, styles.label]}>{label}</Text>
  </View>
);

const { space } = getTheme();
/**
 * flex shares the width equally, so three figures take a third each and four take a quarter.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingHorizontal: space.l },
  figure: { flex: 1, alignItems: 'center' },
  label: { textAlign: 'center' },
});
