/*
 * Draws a crown and a round face for the first place of a game. Both pictures are hidden from
 * screen readers, so whatever encloses them has to carry the label, as GameTitle does.
 */
import { Image, StyleSheet } from 'react-native';
import type { DayResult } from '@/api/routes/rankings';
import { faceOf } from '@/ui/faceOf';
import { ImageAssets } from '@/ui/images';

interface ChampionProps {
  champion: NonNullable<DayResult['first_place']>;
  size: number;
}

/** Today's best player, or the place that is still free. */
export function Champion({ champion, size }: ChampionProps) {
  const { user_id: id, gender, clear_picture: clearPicture } = champion;
  // The id 'None' marks a place nobody holds yet; it leaves source undefined, and the default
  // avatar steps in.
  const source = id === 'None' ? undefined : faceOf({ id, gender, clearPicture }, 'friend');
  return (
    <>
      <Image aria-hidden source={ImageAssets.icon_game_crown} style={styles.crown} />
      <Image
        aria-hidden
        source={source ?? ImageAssets.img_avatar_default}
        style={[styles.face, { width: size, height: size }]}
      />
    </>
  );
}

const styles = StyleSheet.create({
  crown: { width: 16, height: 16 },
  face: { borderWidth: 1, borderColor: '#FACC75', borderRadius: 999 },
});
