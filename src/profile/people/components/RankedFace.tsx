/*
 * Draws a supporter's picture, plain or in a coloured frame with a crown. The rank picks the
 * frame, and the position in the list picks the crown.
 */
import { Image, StyleSheet, View } from 'react-native';
import type { RankedMember } from '@/api/replies';
import { isRightToLeft } from '@/platform/lang';
import { Avatar } from '@/ui/Avatar';
import { faceOf } from '@/ui/faceOf';
import { ImageAssets } from '@/ui/images';
import { FACE } from '@/ui/members/MemberRow';
import { winnerColor } from '@/ui/winnerColor';

interface RankedFaceProps {
  supporter: RankedMember;
  /** The index in the list: among equal ranks only the first has a crown. */
  row: number;
}

/**
 * The frame's width on each side. The picture inside shrinks by twice as much, so framed and plain
 * faces take up the same space.
 */
const EDGE = 2;

/** The first three are framed in gold, silver and bronze. */
export function RankedFace({ supporter, row }: RankedFaceProps) {
  const source = faceOf({ ...supporter, profilePicture: supporter.profile_picture });
  // Ranks count from 1. A missing rank gives the index -1, which finds no colour and leads to the
  // plain picture.
  const frame = winnerColor[(supporter.rank ?? 0) - 1];
  if (!frame) return <Avatar size={FACE} source={source} />;
  const crown = winnerColor[row];
  return (
    <View style={[styles.frame, { backgroundColor: frame.defaultColor }]}>
      <Avatar size={FACE - 2 * EDGE} source={source} />
      {crown && <Image source={ImageAssets[crown.icon]} style={styles.crown} />}
    </View>
  );
}

/**
 * `start` changes sides in right-to-left layouts but a rotation doesn't, so its sign is chosen
 * here, once, when the module loads.
 */
const styles = StyleSheet.create({
  frame: { width: FACE, height: FACE, padding: EDGE, borderRadius: FACE },
  crown: {
    position: 'absolute',
    top: -2,
    start: -6,
    width: 16,
    height: 8,
    transform: [{ rotate: isRightToLeft() ? '45deg' : '-45deg' }],
  },
});
