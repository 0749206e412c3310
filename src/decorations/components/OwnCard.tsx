/*
 * Draws the member's own picture as a square card and lays decorations over it. Order matters,
 * since later layers cover earlier ones: face, shade, frame, foot with badges and name, then tag.
 * The member comes from `useUser`, so the card follows changes to their record.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { faceOf } from '@/ui/faceOf';
import { gradientGround } from '@/ui/gradientGround';
import { decorationPicture } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';
import { WornBadges } from './WornBadges';

interface OwnCardProps {
  size: number;
  frame?: string;
  tag?: string;
  /**
   * Its presence, not its length, brings the shade and the name: an empty list still shows both,
   * while leaving it out gives a bare card, as in the samples of `KindRow`.
   */
  badges?: readonly string[];
}

/** The member's card among those of other hosts. */
export function OwnCard({ size, frame, tag, badges }: OwnCardProps) {
  const me = useUser();
  return (
    <View style={[styles.card, { width: size, height: size }]}>
      <Image source={faceOf(me, 'profile', 'large')} aria-hidden style={styles.whole} />
      {badges && <View style={styles.shade} />}
      {frame && <Image source={decorationPicture(frame)} aria-hidden style={styles.whole} />}
      {badges && (
        <View style={styles.foot}>
          <WornBadges urls={badges} />
          <Text numberOfLines={1} style={[textStyles.small, styles.name]}>
            {me?.name}
          </Text>
        </View>
      )}
      {tag && <Image source={decorationPicture(tag)} aria-hidden style={styles.tag} />}
    </View>
  );
}

const { space, radius, surface } = getTheme();
/**
 * The shade runs from clear to about 85% dark (D9 is 217 of 255) behind the white name. `start`
 * and `end` follow the reading direction.
 */
const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderRadius: radius.l, backgroundColor: surface.fill },
  whole: { position: 'absolute', width: '100%', height: '100%' },
  shade: {
    position: 'absolute',
    start: 0,
    end: 0,
    bottom: 0,
    height: 56,
    ...gradientGround('linear-gradient(#0A0A0C00, #0A0A0CD9)'),
  },
  foot: {
    position: 'absolute',
    start: 0,
    end: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    padding: space.m,
  },
  name: { flexShrink: 0, color: 'white', fontWeight: '700' },
  tag: { position: 'absolute', top: space.s, end: space.s, width: 72, height: 24 },
});
