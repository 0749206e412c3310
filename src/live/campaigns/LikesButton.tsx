/*
 * Offers the like button in the tray and shows the state of the room's likes. The room gives the
 * likes and the envelopes, useStage tells what else is on screen, and the user's settings decide
 * whether likes are on at all. A press goes straight to likes.like, whose state then comes back as
 * isPaused and isRising.
 */
import { Image, StyleSheet, View } from 'react-native';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { ImageAssets } from '@/ui/images';
import { useRoom } from '../room/useRoom';
import { useStage } from './state/useStage';
import { TrayItem } from './TrayItem';

/** A free like for the host. Hidden for a red envelope where others are on the stage. */
export default function LikesButton() {
  const { isHost, likes, redEnvelopes } = useRoom();
  const { onPK, isStageShown } = useStage();
  const isOn = useUser()?.enablePresentTolikesConfig?.enabled;
  // The two are independent: isPaused disables the button and swaps its ground, while isRising
  // adds the flight above it.
  const { isPaused, isRising } = likes.use();
  const hasEnvelope = redEnvelopes.shown.usePart(({ current, counting }) =>
    Boolean(current ?? counting),
  );
  // A missing user or a missing setting counts as off.
  if (isHost || !isOn || onPK || (isStageShown && hasEnvelope)) return null;
  const { icon_like_full, icon_like_white, gif_like, gif_like_fly, img_icon_like } = ImageAssets;
  return (
    <TrayItem label={Strings.like} disabled={isPaused} onPress={likes.like}>
      <Image source={isPaused ? icon_like_white : icon_like_full} style={styles.ground} />
      {isPaused && <Image source={gif_like} style={styles.ground} />}
      <Image source={img_icon_like} style={styles.heart} />
      {isRising && (
        <View style={styles.rising}>
          <Image source={gif_like_fly} style={styles.flight} />
        </View>
      )}
    </TrayItem>
  );
}

const styles = StyleSheet.create({
  ground: { position: 'absolute', width: 44, height: 44 },
  heart: { position: 'absolute', top: 10, start: 10, width: 24, height: 24 },
  rising: { position: 'absolute', bottom: 36, start: -3, pointerEvents: 'none' },
  flight: { width: 50, height: 128 },
});
