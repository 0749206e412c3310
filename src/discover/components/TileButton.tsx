/*
 * Draws one tile of the discover grid and sets the measures of that grid. The picture and the
 * shade lie behind, the icon and the title in front, and a tile with news gets a dot for the eye
 * and a spoken text for screen readers.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme, ww } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { ImageAssets } from '@/ui/images';
import { Spoken } from '@/ui/Spoken';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import type { Tile } from '../state/tiles';

interface TileButtonProps {
  tile: Tile;
  /** Something waits there. */
  hasNews: boolean;
  onPress: () => void;
}

/**
 * The order of the children matters: later ones are painted over earlier ones, so the ground comes
 * first, then the shade, then the icon and the title.
 */
export const TileButton = ({ tile, hasNews, onPress }: TileButtonProps) => (
  <Tappable onPress={onPress} style={styles.tile}>
    <Image source={ImageAssets[tile.ground]} resizeMode="stretch" style={styles.ground} />
    <LinearGradient colors={SHADE} style={styles.shade} />
    <View>
      <Image source={ImageAssets[tile.icon]} style={styles.icon} />
      {hasNews && <View style={styles.dot} />}
    </View>
    <Text numberOfLines={1} style={[textStyles.strong, styles.title]}>
      {tile.title()}
    </Text>
    {hasNews && <Spoken>{Strings.hasNews}</Spoken>}
  </Tappable>
);

/**
 * Space at both sides of the grid. The grid's own padding uses it too, so that the width below
 * adds up.
 */
export const EDGE = 19;
export const GAP = 8;
/**
 * Two columns: the screen's width less both edges and one gap, halved. On a screen 390 wide that
 * is (390 - 38 - 8) / 2 = 172, and 172 + 8 + 172 fills the 352 between the edges.
 */
const WIDTH = (ww - 2 * EDGE - GAP) / 2;
/** Keeps the title legible on every colour. */
const SHADE = ['rgba(0,0,0,0)', 'rgba(0,0,0,0.4)'] as const;
const { space, radius, olRed } = getTheme();
const styles = StyleSheet.create({
  tile: {
    width: WIDTH,
    height: 158,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.s,
    borderRadius: radius.l,
    overflow: 'hidden',
  },
  ground: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  shade: { position: 'absolute', start: 0, end: 0, bottom: 0, height: '50%' },
  icon: { width: 96, height: 96 },
  title: { maxWidth: '100%', color: 'white' },
  dot: {
    position: 'absolute',
    top: space.s,
    end: space.s,
    width: 12,
    height: 12,
    borderWidth: 2,
    borderColor: 'white',
    borderRadius: radius.round,
    backgroundColor: olRed,
  },
});
