/*
 * Draws the host's sticker with the words fitted into it, and nothing if words or picture are
 * missing. Sticker and StickerGreeting both use it; hosts can press it to open its settings,
 * unless isPulled tells that a drag has just ended.
 */
import type { RefObject } from 'react';
import { Image, StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { widthIn } from '@/platform/cutText/cutTo';
import { Tappable } from '@/ui/Tappable';
import { goToUserDecorateSticker } from '../../hostMenu/openDecorations';
import { useRoom } from '../../room/useRoom';

export const WIDTH = 109;
export const HEIGHT = 45;

interface StickerPictureProps {
  /** Prevents the press that a mouse reports after a drag. */
  isPulled?: RefObject<boolean>;
}

/** The font size for two lines of whole words. East Asian texts may break anywhere. */
function sizeFor(text: string): number {
  const words = text.split(/\s+|(?=[\u2e80-\uffff])/).map(widthIn);
  // The smallest limit wins: the widest word must fit one line, and the whole text 1.7 lines,
  // since lines rarely break evenly. With a ROOM of 77, a longest word of 7 allows 11, but a text
  // of 14 allows just 9.35.
  return Math.min(LARGEST, ROOM / Math.max(...words), (1.7 * ROOM) / widthIn(text));
}

/** The sticker with the host's words. Hosts press to change it. */
export function StickerPicture({ isPulled }: StickerPictureProps) {
  const { isHost, look, navigator } = useRoom();
  const sticker = look.usePart((room) => room.sticker);
  if (!sticker?.hostText || !sticker.url) return null;
  const fontSize = sizeFor(sticker.hostText);
  return (
    <Tappable
      disabled={!isHost}
      aria-label={sticker.hostText}
      onPress={() => isPulled?.current || goToUserDecorateSticker(navigator, sticker)}
      style={styles.sticker}
    >
      <Image source={{ uri: sticker.url }} style={styles.picture} />
      <Text numberOfLines={2} style={[styles.words, { fontSize, lineHeight: fontSize + 2 }]}>
        {sticker.hostText}
      </Text>
    </Tappable>
  );
}

const { space, type } = getTheme();
/**
 * Both constants are read when a sticker is drawn, after the module has loaded.
 */
const LARGEST = type.caption;
const ROOM = WIDTH - 2 * space.l;
const styles = StyleSheet.create({
  sticker: {
    width: WIDTH,
    height: HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.l,
  },
  picture: { ...StyleSheet.absoluteFill, width: WIDTH, height: HEIGHT },
  words: { color: 'white', fontWeight: '600', textAlign: 'center' },
});
