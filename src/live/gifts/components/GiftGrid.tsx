import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import type { RoomGift } from '../giftRules';
import { GiftCell } from './GiftCell';

interface GiftGridProps {
  gifts: readonly RoomGift[];
  now: number;
  isPlayed?: boolean;
  isSoldOut?: (gift: RoomGift) => boolean;
  onPress: (gift: RoomGift) => void;
  /** Stands before them. */
  first?: ReactNode;
}

/** Gifts, four to a row. */
export const GiftGrid = ({ gifts, now, isPlayed, isSoldOut, onPress, first }: GiftGridProps) => (
  <View style={styles.grid}>
    {first && <View style={styles.place}>{first}</View>}
    {gifts.map((gift) => (
      <View key={gift.is_free ? 'free' : gift.name} style={styles.place}>
        <GiftCell
          gift={gift}
          now={now}
          isPlayed={isPlayed}
          isSoldOut={isSoldOut?.(gift)}
          onPress={() => onPress(gift)}
        />
      </View>
    ))}
  </View>
);

const { space } = getTheme();
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: space.s },
  place: { width: '25%', padding: 2 },
});
