/*
 * Shows what a member can exchange, as the head above the list of past exchanges. It reads two
 * stores of the same exchange object, worth for the amounts and history for the rows, and fetches
 * nothing itself. Each amount stands on a card whose bottom row opens the regulation screen for
 * that kind of withdrawal.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { Card } from '@/ui/Card';
import { ListRow } from '@/ui/ListRow';
import { textStyles } from '@/ui/textStyles';
import { amountText, type Exchange, WithdrawType } from '../state/exchange';

interface ExchangeHeadProps {
  exchange: Exchange;
  navigator: Navigator;
}

/** The value of the member's catnips and diamonds, and the rules for it. */
export function ExchangeHead({ exchange, navigator }: ExchangeHeadProps) {
  // A missing diamond count reads as 0, so that card shows "0" and not "undefined".
  const { convertible_cans, exchange_threshold, diamond = 0, can_apply } = exchange.worth.use();
  const { rows } = exchange.history.use();
  // Formatted once, so the text on the card and the regulation screen tell the same threshold.
  const threshold = amountText(exchange_threshold);
  // Called while rendering, this returns the press handler for one card; the push waits for the
  // tap. Title and type are bound early, while can_apply and the threshold come from the current
  // render.
  const explain = (title: string, type: WithdrawType) => () =>
    navigator.push({
      screen: 'views.WithdrawRegulationView',
      title,
      passProps: { type, can_apply, exchange_threshold: threshold },
    });

  // The diamond card depends on a setting of the user, and the history heading on there being
  // rows, so that no heading stands over an empty list.
  return (
    <View style={styles.head}>
      <Worth
        amount={amountText(convertible_cans)}
        name={Strings.withdrawView_exchangedCans}
        text={Strings.formatString(Strings.withdrawView_withdrawDesc, threshold)}
        rules={Strings.withdrawView_exchangeRules}
        onPress={explain(Strings.withdrawView_exchangeRules, WithdrawType.Cans)}
      />
      {useUser()?.enableDiamondReward?.visible && (
        <Worth
          amount={String(diamond)}
          name={Strings.angelReportsDetailView_diamond}
          text={Strings.withdrawView_withdrawDesc_diamonds}
          rules={Strings.withdrawView_exchangeRules_diamonds}
          onPress={explain(Strings.withdrawView_exchangeRules_diamonds, WithdrawType.Diamonds)}
        />
      )}
      {rows.length > 0 && (
        <Text role="heading" style={[textStyles.title, styles.title]}>
          {Strings.withdrawView_withdrawHistory}
        </Text>
      )}
    </View>
  );
}

interface WorthProps {
  amount: string;
  name: string;
  text: string;
  rules: string;
  onPress: () => void;
}

const Worth = ({ amount, name, text, rules, onPress }: WorthProps) => (
  <Card style={styles.worth}>
    <View style={styles.words}>
      <Text style={[textStyles.display, styles.amount]}>{amount}</Text>
      <Text style={textStyles.strong}>{name}</Text>
      <Text style={[textStyles.small, styles.centred]}>{text}</Text>
    </View>
    <ListRow title={rules} onPress={onPress} />
  </Card>
);

const { olBlue, space } = getTheme();
/**
 * The worth card drops its side and bottom padding so that the rules row reaches its edges, and
 * words puts the side padding back for the text alone. Hidden overflow clips the row at the card's
 * outline.
 */
const styles = StyleSheet.create({
  head: { gap: space.m, padding: space.l, paddingBottom: 0 },
  worth: { gap: space.m, paddingHorizontal: 0, paddingBottom: 0, overflow: 'hidden' },
  words: { alignItems: 'center', gap: space.xs, paddingHorizontal: space.l },
  amount: { color: olBlue },
  centred: { textAlign: 'center' },
  title: { paddingTop: space.m },
});
