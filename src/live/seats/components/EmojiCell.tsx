/*
 * Shows one emoji of the panel's grid and decides which name a press sends. The cell is dimmed and
 * cannot be pressed while the panel pauses or while its own file is still on the way.
 */
import { Image, StyleSheet, Text } from 'react-native';
import { forLanguage } from '@/core/config/entries';
import { getRadioOnAirEmojiList, type OnAirEmoji } from '@/core/config/stickers';
import { oneOf } from '@/core/oneOf';
import { getFavorLanguages } from '@/core/session/languages';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { localFiles, useLocalFile } from '../../files/localFiles';

interface EmojiCellProps {
  emoji: OnAirEmoji;
  disabled: boolean;
  onSend: (name: string) => void;
}

/**
 * Hong Kong shares the Chinese text. If the favoured languages yield nothing, the English name is
 * used, and without that the emoji's plain name. An emoji without `emoji_name` goes through the
 * same steps.
 */
const nameOf = ({ name, emoji_name: { en, zh, ko, ar } = {} }: OnAirEmoji) =>
  forLanguage(getFavorLanguages(), { zh, hk: zh, ko, ar, other: en }) ?? en ?? name;

/** Draws a random result, such as a die's side; other emojis are sent as they are. */
function drawn({ name, type }: OnAirEmoji): string | undefined {
  // The draw is among emojis of exactly the same type whose files are already here. If six share a
  // type and four of them are loaded, one of those four is sent. With none loaded the result is
  // undefined, and `send` does nothing.
  if (!type?.includes('random')) return name;
  const here = getRadioOnAirEmojiList().filter(
    (one) => one.type === type && localFiles.get(one.file_url),
  );
  return oneOf(here)?.name;
}

export function EmojiCell({ emoji, disabled, onSend }: EmojiCellProps) {
  const { image, file_url } = emoji;
  // The hook stands first so that it runs on each render; behind the `&&` it would be skipped for
  // emojis without a file. Those have nothing to wait for and count as ready.
  const isComing = !useLocalFile(file_url) && Boolean(file_url);
  const isOff = disabled || isComing;
  const name = nameOf(emoji);
  function send() {
    const chosen = drawn(emoji);
    if (chosen) onSend(chosen);
  }
  return (
    <Tappable
      aria-label={name}
      disabled={isOff}
      onPress={send}
      style={[styles.cell, isOff && styles.off]}
    >
      <Image source={{ uri: image }} style={styles.picture} />
      <Text numberOfLines={1} style={textStyles.caption}>
        {name}
      </Text>
      {isComing && <Text style={textStyles.caption}>{Strings.giftDownloading}</Text>}
    </Tappable>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  cell: { width: '25%', alignItems: 'center', gap: space.xs, paddingVertical: space.s },
  off: { opacity: 0.2 },
  picture: { width: 56, height: 56 },
});
