/*
 * Draws an author's avatar with at most one mark on its corner. A seasonal badge comes first; the
 * official mark appears only when there is none.
 */
import { Image, StyleSheet, View } from 'react-native';
import type { User } from '@/models/User';
import { Avatar } from '@/ui/Avatar';
import { seasonalBadge } from '@/ui/badges/seasonalBadge';
import { faceOf } from '@/ui/faceOf';
import { ImageAssets } from '@/ui/images';

export function AuthorFace({ author }: { author: User }) {
  const badge = seasonalBadge(author);
  return (
    <View style={styles.place}>
      <Avatar source={faceOf(author, 'stranger')} size={40} />
      {badge ? (
        <Image source={badge} style={styles.season} />
      ) : (
        author.official && <Image source={ImageAssets.avatar_admin} style={styles.official} />
      )}
    </View>
  );
}

/**
 * The 40-point avatar is centred in 48, which leaves 4 points around it. The marks are placed
 * absolutely, so they do not move it.
 */
const styles = StyleSheet.create({
  place: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  season: { position: 'absolute', top: -6, start: -4, width: 28, height: 28 },
  official: { position: 'absolute', top: 0, start: 0, width: 18, height: 18 },
});
