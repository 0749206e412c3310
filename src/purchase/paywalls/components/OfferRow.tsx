/*
 * Renders one offer as a horizontal row: a selection mark, then the plan with its flag and saving,
 * then the price and note at the far end. It takes the same props as the card, and leaves presses,
 * the border and the spoken label to the shared frame.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Icon } from '@/ui/Icon';
import { textStyles } from '@/ui/textStyles';
import type { OfferProps } from './OfferCard';
import { OfferFrame, tierOf } from './OfferFrame';

/** A plan or pack as a row of the sheet. */
export function OfferRow(props: OfferProps) {
  const { words, type, selected } = props;
  const { flag, amount, unit, saving, price, note } = words;
  // Tints the flag and the saving in the colour of the product, selected or not.
  const { ink } = tierOf(type);
  // The empty ring is 24 wide like the check icon it alternates with, so the texts don't shift
  // when the selection changes. The middle column takes the spare width and pushes the price to
  // the end.
  return (
    <OfferFrame {...props} innerStyle={styles.row}>
      {selected ? <Icon name="icon_checkbox" size={24} /> : <View style={styles.ring} />}
      <View style={styles.plan}>
        {flag && <Text style={[textStyles.caption, styles.flag, { color: ink }]}>{flag}</Text>}
        <Text style={textStyles.title}>{`${amount} ${unit}`}</Text>
        {saving && <Text style={[textStyles.small, { color: ink }]}>{saving}</Text>}
      </View>
      <View style={styles.price}>
        <Text style={textStyles.title}>{price}</Text>
        <Text style={textStyles.small}>{note}</Text>
      </View>
    </OfferFrame>
  );
}

const { radius, space, text } = getTheme();
const styles = StyleSheet.create({
  row: {
    minHeight: 72,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
  },
  ring: {
    width: 24,
    height: 24,
    borderWidth: 2,
    borderColor: text.quiet,
    borderRadius: radius.round,
  },
  plan: { flex: 1 },
  flag: { fontWeight: '700' },
  price: { alignItems: 'flex-end' },
});
