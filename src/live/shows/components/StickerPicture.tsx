import type { RefObject } from 'react';
import { Image, StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { useRoom } from '../../room/useRoom';
import { goToUserDecorateSticker } from '../../tools/openDecorations';

export const WIDTH = 109;
export const HEIGHT = 45;

interface StickerPictureProps {
  /** A mouse that lets go after a pull presses as well. */
  isPulled?: RefObject<boolean>;
}

/** The host's words on a picture. Hosts choose another by a press. */
export function StickerPicture({ isPulled }: StickerPictureProps) {
  const { isHost, look, navigator } = useRoom();
  const sticker = look.usePart((room) => room.sticker);
  if (!sticker?.hostText || !sticker.url) return null;
  return (
    <Tappable
      disabled={!isHost}
      aria-label={sticker.hostText}
      onPress={() => isPulled?.current || goToUserDecorateSticker(navigator, sticker)}
      style={styles.sticker}
    >
      <Image source={{ uri: sticker.url }} style={styles.picture} />
      <Text numberOfLines={2} style={[textStyles.caption, styles.words]}>
        {sticker.hostText}
      </Text>
    </Tappable>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  sticker: {
    width: WIDTH,
    height: HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.l,
  },
  picture: { ...StyleSheet.absoluteFill, width: WIDTH, height: HEIGHT },
  words: { color: 'white', fontWeight: '600', lineHeight: 14, textAlign: 'center' },
});
