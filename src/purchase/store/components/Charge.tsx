/*
 * Draws one length of a membership as a pressable card: its length and free days at the start, its
 * price at the end. `wordsFor` picks the texts by the unit of the item, and `Charge` fills in the
 * numbers. A discount adds a yellow border and a badge. The card only reports the press; what is
 * bought is up to the caller.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import type { IAPProductItem } from '../../state/IAPProductItem';

const { formatString } = Strings;

/** The texts for the length of a plan, and for its price per unit. */
function wordsFor(unit: string) {
  // One text serves a single year and several, so `one` and `more` are the same for that unit.
  const years = Strings.iapProduct_supportProgramsDesc2;
  // A unit other than week or year is worded as months.
  switch (unit) {
    case 'week':
      return { one: Strings.week, more: Strings.weeks, price: Strings.perWeek };
    case 'year':
      return { one: years, more: years, price: `{0} / ${Strings.iapProduct_programUnitYear}` };
    default:
      return { one: Strings.month, more: Strings.months, price: Strings.perMonth };
  }
}

interface ChargeProps {
  item: IAPProductItem;
  freeDays: number;
  onPress: () => void;
}

/** A length of a membership with its price. */
export function Charge({ item, freeDays, onPress }: ChargeProps) {
  // `discount` is a text, and the empty one means there is none; the border and the badge both
  // hang on that test, so they appear together.
  const { unit, amount, perMonthText, total, discount } = item;
  // For 3 months, `more` is filled with 3 and the total is shown below the price. With an amount
  // of 1, `one` is used and the total is left out.
  const { one, more, price } = wordsFor(unit);
  return (
    <Tappable onPress={onPress} style={[styles.plan, discount !== '' && styles.saving]}>
      <View style={styles.length}>
        <Text style={textStyles.strong}>
          {formatString(Strings.membershipCase, formatString(amount > 1 ? more : one, amount))}
        </Text>
        {freeDays > 0 && (
          <Text style={textStyles.small}>{formatString(Strings.freeTrial, freeDays)}</Text>
        )}
      </View>
      <View style={styles.price}>
        <Text style={textStyles.strong}>{formatString(price, perMonthText)}</Text>
        {amount > 1 && (
          <Text style={textStyles.small}>{formatString(Strings.totalPay, total)}</Text>
        )}
      </View>
      {discount !== '' && <BestValue text={formatString(Strings.discount, discount)} />}
    </Tappable>
  );
}

/** A badge on the edge of the plan. */
const BestValue = ({ text }: { text: string }) => (
  <Text style={[textStyles.caption, styles.badge]}>{text}</Text>
);

const YELLOW = '#FFBA36';
const { surface, space, radius } = getTheme();
/**
 * Each plan has a border of 2, transparent unless there is a discount, so the colour can change
 * without moving the content. The badge sits 12 above the top edge, over the gap between plans.
 */
const styles = StyleSheet.create({
  plan: {
    minHeight: 76,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
    paddingVertical: space.m,
    borderRadius: radius.l,
    borderWidth: 2,
    borderColor: 'transparent',
    backgroundColor: surface.fill,
  },
  saving: { borderColor: YELLOW },
  length: { flex: 1, alignItems: 'flex-start' },
  price: { alignItems: 'flex-end' },
  badge: {
    position: 'absolute',
    top: -12,
    start: space.m,
    paddingHorizontal: space.s,
    paddingVertical: 2,
    overflow: 'hidden',
    borderRadius: radius.round,
    backgroundColor: YELLOW,
    color: '#2A1D00',
    fontWeight: '700',
  },
});
