/*
 * Draws a gift line in one of two ways. A gift that animates the host becomes ordinary text in a
 * TextBubble; others get a coloured bubble, with the sender on top and the gift's text, receiver
 * and earnings as giftLine words them.
 */
import { Image, StyleSheet, Text } from 'react-native';
import { Strings } from '@/i18n/Strings';
import { Icon } from '@/ui/Icon';
import { ImageAssets } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';
import { DefaultTabs, type RoomGift } from '../../gifts/giftRules';
import { useRoom } from '../../room/useRoom';
import type { LineProps } from '../ChatLine';
import { giftLine } from '../state/giftLine';
import { Bubble } from './Bubble';
import { LineText } from './LineText';
import { liveFont } from './LiveFont';
import { Naming } from './NameInLine';
import { TextBubble } from './TextBubble';

function GiftIcon({ category, isRandom, is_free }: RoomGift) {
  // Tested before the category, so a paid random gift shows this picture even in the Pearl
  // category. A free gift fails both tests and gets the plain icon.
  if (isRandom && !is_free) return <Image source={ImageAssets.img_gashapon} style={styles.icon} />;
  return category === DefaultTabs.Pearl && !is_free ? (
    <Image source={ImageAssets.img_icon_like} style={styles.icon} />
  ) : (
    <Icon name="icon_gift" size={12} />
  );
}

/** Keeps a figure beside its word. */
const inOne = (words: string) => words.replaceAll(' ', '\u00a0');

/** A gift with its count, and the host's earnings from it. */
export function GiftRow({ line }: LineProps) {
  const { input, catnipWeight } = useRoom();
  const gift = line.gift as RoomGift | undefined;
  if (!gift) return null;
  // Decided before giftLine is called, as this kind shows no count or earnings. A missing
  // gift_action leaves its place in the sentence empty.
  if (gift.isHostAnimate) {
    const words = Strings.formatString(Strings.hostPlays, gift.gift_action ?? '');
    return <TextBubble line={line} words={words} />;
  }

  // The text still holds the mark for the name; Naming below puts the receiver there. The weight
  // is read at the time of drawing.
  const { text, receiver, catnip, likes } = giftLine(line, catnipWeight.get());
  const isPearl = gift.category === DefaultTabs.Pearl;
  const words = [textStyles.small, liveFont().messageText, styles.text];
  // The gift's text goes in below, not among the children, so it can wrap as a block of its own.
  // With coins or likes it takes the full width and so a separate row; with neither it may stay
  // beside the name.
  return (
    <Bubble style={isPearl ? styles.pearl : styles.gift}>
      <LineText
        sender={line.user}
        onPress={() => input.tagUser(line.user?.name)}
        below={
          <Text style={[words, Boolean(gift.coin || gift.likesCount) && styles.below]}>
            <GiftIcon {...gift} />
            <Naming text={` ${text}`} name={receiver} />
            {catnip && <Text style={styles.catnip}> {inOne(catnip)}</Text>}
            {likes && <Text style={styles.likes}> {inOne(likes)}</Text>}
          </Text>
        }
      />
    </Bubble>
  );
}

const styles = StyleSheet.create({
  gift: { backgroundColor: 'rgba(255,100,167,0.6)' },
  pearl: { backgroundColor: 'rgba(127,61,255,0.6)' },
  below: { width: '100%' },
  icon: { width: 12, height: 12 },
  text: { flexShrink: 1, color: 'white' },
  catnip: { color: '#00FFC2' },
  likes: { color: '#FFDE33' },
});
