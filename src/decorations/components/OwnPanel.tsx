/*
 * Lays the member's face and name in a row over an optional picture, or over the plain surface
 * colour where there is none.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { decorationPicture } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';
import { towardsTheEnd } from '@/ui/towardsTheEnd';
import { OwnFace } from './OwnFace';

/** The head of the member's panel in their own live room. */
export const OwnPanel = ({ background, frame }: { background?: string; frame?: string }) => (
  <View style={styles.panel}>
    {background && (
      <Image
        source={decorationPicture(background)}
        aria-hidden
        style={[styles.background, towardsTheEnd()]}
      />
    )}
    <OwnFace size={56} frame={frame} />
    <Text numberOfLines={1} style={[textStyles.title, styles.name]}>
      {useUser()?.name}
    </Text>
  </View>
);

const { surface, space, radius } = getTheme();
/**
 * The height follows from the width by aspectRatio, 100 at the full 400. The picture is taken out
 * of the row by its absolute position and comes first in the panel, so the face and name are drawn
 * over it, while overflow cuts it to the rounded corners.
 */
const styles = StyleSheet.create({
  panel: {
    width: '100%',
    maxWidth: 400,
    aspectRatio: 4,
    overflow: 'hidden',
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.m,
    borderRadius: radius.l,
    backgroundColor: surface.high,
  },
  background: { position: 'absolute', start: 0, top: 0, end: 0, bottom: 0 },
  name: { flexShrink: 1 },
});
