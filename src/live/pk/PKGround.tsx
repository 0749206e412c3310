/*
 * Lays a picture over the whole of its parent while the room has a contest, and draws nothing
 * otherwise. It takes no touches or state of its own.
 */
import { Image, StyleSheet } from 'react-native';
import { ImageAssets } from '@/ui/images';
import { useRoom } from '../room/useRoom';

/** The hosts' two colours, behind the room during a contest. */
export default function PKGround() {
  const isOn = useRoom().pk.usePart(({ contest }) => contest !== undefined);
  return (
    isOn && (
      <Image
        aria-hidden
        source={ImageAssets.img_pk_live_bg}
        resizeMode="cover"
        style={styles.ground}
      />
    )
  );
}

const styles = StyleSheet.create({
  ground: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
});
