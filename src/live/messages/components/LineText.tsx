/*
 * Lays out the common form of a line: the face on the left or right by direction, then badges,
 * name and words in one flowing text, and an optional block after it. The rows of the conversation
 * differ mainly in what they pass as children, ink and below. Sizes come from liveFont at each
 * drawing.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { appDirection } from '@/i18n/direction';
import type { Speaker } from '@/realtime/Speaker';
import { decorationPicture } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';
import { useAvatarOnPress } from '../../people/useAvatarOnPress';
import { liveFont } from './LiveFont';
import { NameInLine } from './NameInLine';
import { SenderBadges } from './SenderBadges';
import { SenderFace } from './SenderFace';

interface LineTextProps {
  /**
   * Without a sender the face, badges, name and the separator after them are all left out.
   */
  sender?: Speaker;
  /** The sender's own words; otherwise a report about them. */
  isSpeech?: boolean;
  /**
   * Colours both name and words. Without it they differ: the name gets the strong colour, the
   * words the normal one.
   */
  ink?: string;
  /** For a press on the words; the sender's name opens their card. */
  onPress?: () => void;
  /**
   * These sit inside the Text, so they continue on the name's line and wrap with it.
   */
  children?: ReactNode;
  /** Drawn below the words. */
  below?: ReactNode;
}

/** A sender with all decorations, and the text beside them. */
export function LineText({ sender, isSpeech, ink, onPress, children, below }: LineTextProps) {
  const { messageText, campaignBadge, commentContainer, avatar } = liveFont();
  const open = useAvatarOnPress();
  const color = ink ?? text.strong;
  // Reports such as likes or joins show no user badges, even if the sender has some.
  const badges = isSpeech ? (sender?.user_badges ?? []) : [];
  // The minimum height keeps short text centred beside the face. In size S one line of 24 plus
  // twice 3 padding is just the face's 30; in size L it is 30 against 35.
  return (
    <View style={[styles.row, commentContainer]}>
      {sender && <SenderFace sender={sender} />}
      <View style={[styles.side, { minHeight: avatar }]}>
        <Text
          onPress={onPress}
          style={[textStyles.small, messageText, styles.words, ink ? { color } : styles.ink]}
        >
          {isSpeech && appDirection()}
          {sender && <SenderBadges sender={sender} />}
          {sender?.name && (
            <NameInLine name={sender.name} color={color} onPress={() => open(sender)} />
          )}
          {badges.map((badge) => (
            <Image
              key={badge}
              aria-hidden
              source={decorationPicture(badge)}
              style={[styles.badge, { width: campaignBadge, height: campaignBadge }]}
            />
          ))}
          {sender && (isSpeech ? ' : ' : ' ')}
          {children}
        </Text>
        {below}
      </View>
    </View>
  );
}

const { space, text } = getTheme();
const styles = StyleSheet.create({
  row: { flexShrink: 1, flexDirection: 'row', gap: 6 },
  side: {
    flexShrink: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    columnGap: space.xs,
    paddingVertical: 3,
  },
  // Breaks long words, to keep them inside the bubble.
  words: { minWidth: 0, flexShrink: 1 },
  badge: { ...({ verticalAlign: 'middle' } as object) },
  ink: { color: text.normal },
});
