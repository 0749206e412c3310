import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { Joy } from '@/call/stage/Joy';
import { getTheme } from '@/core/Theme';
import { Icon } from '@/ui/Icon';

/** How far the rays of a new friendship fly. */
const REACH = 110;

interface CoupleProps {
  /** Two, or the partner alone. */
  faces: readonly (ImageSourcePropType | undefined)[];
  areFriends: boolean;
}

/** The two faces, with an animation when they become friends. */
export const Couple = ({ faces, areFriends }: CoupleProps) => (
  <View style={styles.couple}>
    {faces.map((face, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: everybody keeps their side
      <Image key={place} source={face} style={[styles.face, place > 0 && styles.second]} />
    ))}
    {faces.length > 1 && (
      <View style={styles.heart}>
        <Icon name="icon_heart" size={28} color={areFriends ? getTheme().heart : '#FFB3CD'} />
      </View>
    )}
    {areFriends && <Joy reach={REACH} />}
  </View>
);

const SIZE = 124;
const HEART = 52;
const styles = StyleSheet.create({
  couple: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  face: { width: SIZE, height: SIZE, borderRadius: SIZE, borderWidth: 3, borderColor: 'white' },
  second: { marginStart: -SIZE / 8 },
  heart: {
    position: 'absolute',
    width: HEART,
    height: HEART,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: HEART,
    backgroundColor: 'white',
  },
});
