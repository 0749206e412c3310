/*
 * Draws a round portrait in a ring coloured by its place from 1 to 3, with a small crown over the
 * upper edge. The place picks one entry of winnerColor, which gives both the ring's colour and the
 * crown's picture.
 */
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Icon } from '@/ui/Icon';
import { ImageAssets } from '@/ui/images';
import { winnerColor } from '@/ui/winnerColor';

interface WinnerFaceProps {
  /** 1 to 3. */
  place: number;
  /** Missing for a free place. */
  source?: ImageSourcePropType;
  /**
   * Width and height of the whole ring, border included. The icon for a free place takes half of
   * it: 16 for a size of 32.
   */
  size: number;
  hasCrown?: boolean;
}

/** One of the top three donors, in their place's colour. */
export function WinnerFace({ place, source, size, hasCrown = true }: WinnerFaceProps) {
  // Places count from 1 and the entries from 0, so place 1 reads index 0. Place 0 or 4 finds no
  // entry, and nothing is drawn.
  const winner = winnerColor[place - 1];
  if (!winner) return null;
  const { defaultColor: color, icon } = winner;
  return (
    <View style={[styles.ring, { width: size, height: size, borderColor: color }]}>
      {source ? (
        <Image source={source} style={styles.face} />
      ) : (
        <Icon name="icon_cathead" size={size / 2} color={text.faint} />
      )}
      {hasCrown && <Image source={ImageAssets[icon]} style={styles.crown} />}
    </View>
  );
}

const { radius, surface, text } = getTheme();
const styles = StyleSheet.create({
  ring: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: radius.round,
    backgroundColor: surface.high,
  },
  face: { width: '100%', height: '100%', borderRadius: radius.round },
  crown: { position: 'absolute', top: -7, width: 16, height: 8 },
});
