/*
 * Lists prices as rows of a radio group, with the choice held by the caller and changed through
 * onChoose.
 */
import { View } from 'react-native';
import { perMinute } from '@/core/wording';
import { CheckRow } from '@/ui/CheckRow';
import { Icon } from '@/ui/Icon';
import { SheetRows } from '@/ui/panel/SheetRow';

interface PriceRowsProps {
  /**
   * Each price is also its row's key, so the list must hold no duplicates.
   */
  prices: readonly number[];
  /**
   * Undefined leaves every row unmarked.
   */
  chosen?: number;
  onChoose: (price: number) => void;
}

/** The prices for a minute. */
export const PriceRows = ({ prices, chosen, onChoose }: PriceRowsProps) => (
  <View role="radiogroup">
    <SheetRows>
      {prices.map((price) => (
        <CheckRow
          key={price}
          leading={<Icon name="icon_can" size={20} />}
          title={perMinute(price)}
          isChosen={price === chosen}
          onPress={() => onChoose(price)}
        />
      ))}
    </SheetRows>
  </View>
);
