/*
 * Draws a present in one of two layouts: a coloured bubble with words and points in a clan, a card
 * with a heading and the price elsewhere. A message whose present is incomplete falls back to its
 * plain text.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { CansLabel } from '@/ui/CansLabel';
import { Icon } from '@/ui/Icon';
import { textStyles } from '@/ui/textStyles';
import { useChat } from '../ChatContext';
import { Bubble } from './Bubble';
import { bubbleStyles, OWN, THEIRS } from './bubbleStyles';
import type { EntryProps } from './EntryProps';
import { TextEntry } from './TextEntry';

/** A present with its price; in a clan also with what it has earned. */
export function PresentEntry({ message, isOwn }: EntryProps) {
  const { isClan } = useChat();
  const { present, activityAmount, text } = message;
  // The empty object lets a message without a present pass the destructuring and reach the
  // fallback.
  const { image, gift_name, coin } = present ?? {};
  // The price is compared with undefined because 0 is a valid price. An empty picture address or
  // name counts as missing.
  if (!image || !gift_name || coin === undefined)
    return <TextEntry message={message} isOwn={isOwn} />;
  const picture = <Image source={{ uri: image }} resizeMode="contain" style={styles.picture} />;
  // The activity line brings its own line break, so an amount of 0 or none leaves no blank line
  // above the experience.
  if (isClan)
    return (
      <Bubble isOwn={isOwn} color="#A63A6B">
        <View style={bubbleStyles.row}>
          {picture}
          <View style={styles.words}>
            <Text style={bubbleStyles.text}>{text}</Text>
            <Text style={[textStyles.caption, styles.points]}>
              {activityAmount
                ? `${Strings.formatString(Strings.chatroomViewClanExperienceActivity, activityAmount)}\n`
                : ''}
              {Strings.formatString(Strings.chatroomViewClanExperience, coin)}
            </Text>
          </View>
        </View>
      </Bubble>
    );
  // Here the message's text isn't shown. The heading depends only on who sent the present.
  return (
    <View style={[styles.box, { backgroundColor: isOwn ? OWN : THEIRS }]}>
      <View style={[bubbleStyles.row, styles.head]}>
        <Icon name="icon_gift" size={16} />
        <Text style={textStyles.strong}>
          {isOwn ? Strings.chatroomView2_presentSent : Strings.chatroomView2_presentRecieved}
        </Text>
      </View>
      <View style={styles.panel}>
        {picture}
        <CansLabel cans={`(${coin})`} size={14} />
      </View>
    </View>
  );
}

const { space, radius } = getTheme();
const styles = StyleSheet.create({
  picture: { width: 72, height: 72 },
  words: { flexShrink: 1 },
  points: { color: '#8CF2C9' },
  box: { minWidth: 168, borderRadius: radius.l, overflow: 'hidden' },
  head: { paddingHorizontal: space.m, paddingVertical: space.s },
  panel: {
    alignItems: 'center',
    gap: space.s,
    padding: space.m,
    backgroundColor: 'rgba(0,0,0,0.3)',
  },
});
