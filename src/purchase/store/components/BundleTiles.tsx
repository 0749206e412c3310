/*
 * Draws the gifts of a bundle as wrapped, centred rows of square tiles. Each gift shows its own
 * picture, or the app's cans picture when it has no `url`. Without `name`, every tile carries its
 * own text; with `name`, one text stands below the group and the item names go to the pictures as
 * spoken labels.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { readAsOne } from '@/platform/spoken';
import { ImageAssets } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';
import type { BundleItem } from '../state/stairBundle';

interface BundleTilesProps {
  items: readonly BundleItem[];
  size: number;
  /** A single name for all tiles. */
  name?: string;
}

/**
 * The tiles are square: `size` sets both sides of the tile, and the text below it gets the same
 * width. An empty `name` counts as none.
 */
export const BundleTiles = ({ items, size, name }: BundleTilesProps) => (
  <View style={styles.group}>
    <View style={styles.tiles}>
      {items.map((item, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the same gift may come twice, and none moves
        <View key={index} style={[styles.item, { width: size }]}>
          <View style={[styles.tile, { width: size, height: size }]}>
            <Image
              // The name below is read.
              {...(name ? { ...readAsOne, 'aria-label': item.name } : undefined)}
              source={item.url ? { uri: item.url } : ImageAssets.stair_icon_cans}
              resizeMode="contain"
              style={styles.picture}
            />
          </View>
          {!name && <Text style={styles.name}>{item.name}</Text>}
        </View>
      ))}
    </View>
    {name && <Text style={styles.name}>{name}</Text>}
  </View>
);

/**
 * Read once when the module loads, so the styles keep the theme of that moment.
 */
const { space, radius } = getTheme();
const styles = StyleSheet.create({
  group: { gap: space.s },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: space.m },
  item: { gap: space.xs },
  tile: { padding: space.s, borderRadius: radius.l, backgroundColor: 'rgba(255,255,255,0.12)' },
  picture: { flex: 1, width: '100%' },
  name: { ...textStyles.small, color: 'white', textAlign: 'center' },
});
