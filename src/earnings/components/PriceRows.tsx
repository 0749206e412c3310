import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Icon } from '@/ui/Icon';
import { Toggle } from '@/ui/Toggle';
import { textStyles } from '@/ui/textStyles';

interface PriceRowsProps {
  prices: readonly number[];
  chosen?: number;
  onChoose: (price: number) => void;
}

/** What a minute may cost. */
export const PriceRows = ({ prices, chosen, onChoose }: PriceRowsProps) => (
  <View role="radiogroup">
    {prices.map((price) => {
      const text = `${price}${Strings.callAngel_perMin}`;
      return (
        <Toggle
          key={price}
          role="radio"
          label={text}
          checked={price === chosen}
          onPress={() => onChoose(price)}
          style={styles.row}
        >
          <Icon name="icon_can" size={20} />
          <Text style={[textStyles.strong, styles.text]}>{text}</Text>
          {price === chosen && <Icon name="icon_check" size={20} color={olBlue} />}
        </Toggle>
      );
    })}
  </View>
);

const { olBlue, space } = getTheme();
const styles = StyleSheet.create({
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: space.m },
  text: { flex: 1 },
});
