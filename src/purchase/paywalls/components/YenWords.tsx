/*
 * Writes the words of a plan whose usual monthly price is known: the usual price struck through, a
 * discount line for yearly plans, and the average price of a month. An entry without a title gets
 * just its description and total.
 */
import { StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { textStyles } from '@/ui/textStyles';
import type { PlanDisplayItem } from '../../state/PurchaseItemFormatter';
import { stringPriceFormat } from '../../state/prices';
import { unitPrice } from './offerWords';

interface YenWordsProps {
  entry: PlanDisplayItem;
  colour: string;
}

/** In Japan the usual monthly price is shown for comparison. */
export function YenWords({ entry, colour }: YenWordsProps) {
  // The default of 0 only satisfies the type when ProgramCard is the caller, as it draws this
  // component for a truthy fakePrice.
  const { item, title, desc, unit, fakePrice = 0 } = entry;
  if (!title)
    return (
      <>
        <Text style={textStyles.strong}>{desc}</Text>
        <Text style={[textStyles.title, { color: colour }]}>{item.total}</Text>
      </>
    );
  // The usual price is always given by the month, whatever the entry's own unit. The average below
  // overrides the unit in the same way, so a yearly plan compares month with month.
  const usual = `${item.currencySymbol}${stringPriceFormat(fakePrice)}/${Strings.purchaseItem_monthUnit}`;
  // Only decides which of the two discount texts a yearly plan gets.
  const isPremium = title.startsWith(Strings.membership);
  return (
    <>
      <Text style={textStyles.strong}>{title}</Text>
      <Text style={textStyles.small}>
        {Strings.supportProgramsContentOriginPrice} <Text style={styles.past}>{usual}</Text>。
        {Strings.iapProduct_programsContentdesc}
      </Text>
      {unit === Strings.iapProduct_programUnitYear && (
        <Text style={[textStyles.strong, styles.discount]}>
          {isPremium ? Strings.iapProduct_discountInJapan : Strings.iapProduct_discountInJapan2}
        </Text>
      )}
      <Text style={[textStyles.title, { color: colour }]}>
        {`${Strings.average1}  ${unitPrice({ ...entry, unit: Strings.purchaseItem_monthUnit })}`}
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  past: { textDecorationLine: 'line-through' },
  discount: { color: getTheme().text.danger },
});
