/*
 * Lays out gifts in a grid and keeps the words that depend on time up to date. The grid holds a
 * single clock value and passes it to `giftWords` for each gift, so all cells count from the same
 * moment. Presses go up to the parent together with their gift.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { serviceNow } from '@/core/time/serviceClock';
import { SECOND } from '@/core/time/units';
import { useInterval } from '@/core/useInterval';
import type { RoomGift } from '../giftRules';
import { giftWords, isCounting } from '../state/giftWords';
import { GiftCell } from './GiftCell';

interface GiftGridProps {
  gifts: readonly RoomGift[];
  isPlayed?: boolean;
  isSoldOut?: (gift: RoomGift) => boolean;
  onPress: (gift: RoomGift) => void;
  /** Drawn before the gifts. */
  first?: ReactNode;
}

/** Gifts, four to a row, without expired ones. */
export function GiftGrid({ gifts, isPlayed, isSoldOut, onPress, first }: GiftGridProps) {
  const [now, setNow] = useState(serviceNow);
  // Renders again each second only while at least one gift is counting.
  useInterval(() => setNow(serviceNow()), gifts.some(isCounting) ? SECOND : undefined);
  return (
    <View style={styles.grid}>
      {first && <View style={styles.place}>{first}</View>}
      {gifts.map((gift) => {
        // A gift without words is left out, so it can vanish on a tick. The free gift has a fixed
        // key, which means a list may hold only one.
        const words = giftWords(gift, now);
        return (
          words && (
            <View key={gift.is_free ? 'free' : gift.name} style={styles.place}>
              <GiftCell
                gift={gift}
                words={words}
                isPlayed={isPlayed}
                isSoldOut={isSoldOut?.(gift)}
                onPress={() => onPress(gift)}
              />
            </View>
          )
        );
      })}
    </View>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: space.s },
  place: { width: '25%', padding: 2 },
});
