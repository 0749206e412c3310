import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { Avatar } from '@/ui/Avatar';
import { seasonalBadge } from '@/ui/badges/seasonalBadge';
import { faceOf } from '@/ui/faceOf';
import { ImageAssets } from '@/ui/images';
import { Tappable } from '@/ui/Tappable';

const Face = ({ author }: { author: User }) => (
  <Avatar source={faceOf(author, 'stranger')} size={FACE} />
);

/** Who has written a post or a comment. */
export function AuthorFace({ author }: { author: User }) {
  const badge = seasonalBadge(author);
  return (
    <View style={styles.place}>
      <Face author={author} />
      {badge ? (
        <Image source={badge} style={styles.season} />
      ) : (
        author.official && <Image source={ImageAssets.avatar_admin} style={styles.official} />
      )}
    </View>
  );
}

/** The same in a ring of light, which leads to the author's live room. */
export const FaceOnAir = ({ author, listen }: { author: User; listen: () => void }) => (
  <Tappable aria-label={Strings.streamingHint} onPress={listen} style={styles.place}>
    <LinearGradient colors={RING} style={styles.ring}>
      <View style={styles.gap}>
        <Face author={author} />
      </View>
    </LinearGradient>
    <View style={styles.wave}>
      <Image source={ImageAssets.soundWave_play_white} style={styles.wavePicture} />
    </View>
  </Tappable>
);

const FACE = 40;
const RING = ['#FF64A7', '#8B57D9'] as const;
const { surface, radius } = getTheme();
const styles = StyleSheet.create({
  place: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  ring: { borderRadius: radius.round, padding: 2 },
  gap: { padding: 1, borderRadius: radius.round, backgroundColor: surface.ground },
  wave: {
    position: 'absolute',
    bottom: -4,
    paddingHorizontal: 5,
    paddingVertical: 2,
    borderRadius: radius.round,
    backgroundColor: '#C4509F',
  },
  wavePicture: { width: 12, height: 10 },
  season: { position: 'absolute', top: -6, start: -4, width: 28, height: 28 },
  official: { position: 'absolute', top: 0, start: 0, width: 18, height: 18 },
});
