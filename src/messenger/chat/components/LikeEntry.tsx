/*
 * Shows a like as ordinary text, or hides it behind a blurred picture whose press starts the
 * chat's unlocking. The text itself isn't rendered while veiled, so it can't be read aloud either.
 */
import { Image, StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { ImageAssets } from '@/ui/images';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { WAVE } from '../../state/entryWords';
import { useChat } from '../ChatContext';
import { StarLikeStatus } from '../starLike';
import { Bubble } from './Bubble';
import type { EntryProps } from './EntryProps';
import { TextEntry } from './TextEntry';

/**
 * Ordered from the shortest text to the longest, since the length serves as the index below.
 */
const veils = [
  'blur_message_xs',
  'blur_message_sm',
  'blur_message_md',
  'blur_message_lg',
  'blur_message_xl',
] as const;

/** The words of a like, or a wave without any. Some members have to pay to read them. */
export function LikeEntry({ message, isOwn }: EntryProps) {
  const { starLikeStatus, unlock } = useChat();
  const { enableStarHelloBlur, membership } = useUser() ?? {};
  const { text = WAVE } = message;
  // All five conditions must hold. A wave has no words to hide, and one's own like stays readable.
  const isVeiled =
    text !== WAVE &&
    enableStarHelloBlur &&
    !isOwn &&
    starLikeStatus === StarLikeStatus.LikeEachOtherButLocked &&
    !membership?.is_star_premium;
  if (!isVeiled) return <TextEntry message={message} isOwn={isOwn} />;
  // Three characters give index 2, the middle veil, and five or more give index 4. An empty text
  // gives index -1, where the fallback steps in.
  const veil = veils[Math.min(text.length, veils.length) - 1] ?? 'blur_message_xl';
  return (
    <Bubble isOwn={isOwn}>
      <Tappable
        aria-label={Strings.chatRoomViewV2_unclockBlurMessage}
        onPress={unlock}
        style={styles.button}
      >
        <Image source={ImageAssets[veil]} resizeMode="stretch" style={StyleSheet.absoluteFill} />
        <Text style={textStyles.strong}>{Strings.chatRoomViewV2_unclockBlurMessage}</Text>
      </Tappable>
    </Bubble>
  );
}

const { touch } = getTheme();
const styles = StyleSheet.create({
  button: { minWidth: 140, minHeight: touch, alignItems: 'center', justifyContent: 'center' },
});
