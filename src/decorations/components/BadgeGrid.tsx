/*
 * Lays badges out in rows of seven, each in a square cell that can be pressed. The cell's size is
 * worked out once, when the module loads, and the grid's width follows from it, which is what
 * makes the rows wrap after the seventh badge.
 */
import { Image, StyleSheet, View } from 'react-native';
import type { HonorBadgeList } from '@/api/routes/levels';
import { getTheme, ww } from '@/core/Theme';
import { oneStop } from '@/platform/focus';
import type { Navigator } from '@/platform/navigator/types';
import { ImageAssets } from '@/ui/images';
import { Tappable } from '@/ui/Tappable';
import { showHonorBadge } from './showHonorBadge';

export type HonorBadge = NonNullable<HonorBadgeList['badges_info']>[number];

interface BadgeGridProps {
  /**
   * Left out, it counts as an empty list and no cell is drawn.
   */
  badges?: readonly HonorBadge[];
  navigator: Navigator;
}

/**
 * `HonorBadgePanel` reckons its two rows from this as well.
 */
export const COLUMNS = 7;

/** Badges that the service has awarded; a press tells what for. */
export const BadgeGrid = ({ badges = [], navigator }: BadgeGridProps) => (
  <View {...oneStop} style={styles.grid}>
    {badges.map((badge, place) => (
      <Tappable
        // biome-ignore lint/suspicious/noArrayIndexKey: badges may be alike
        key={place}
        aria-label={badge.name}
        onPress={() => showHonorBadge(badge, navigator)}
        style={styles.cell}
      >
        <Image
          source={badge.image ? { uri: badge.image } : ImageAssets.icon_default_badge}
          style={styles.badge}
        />
      </Tappable>
    ))}
  </View>
);

/**
 * With a `ww` of 390 the sum below is 34 + 72 / 6 = 46, and `touch` wins if it is larger.
 */
const SIDE = 34;
/** On narrow screens the cells stay large enough for a finger. */
const CELL = Math.max(getTheme().touch, SIDE + (ww - 318) / 6);
const styles = StyleSheet.create({
  grid: { alignSelf: 'center', flexDirection: 'row', flexWrap: 'wrap', width: CELL * COLUMNS },
  cell: { width: CELL, height: CELL, alignItems: 'center', justifyContent: 'center' },
  badge: { width: SIDE, height: SIDE },
});
