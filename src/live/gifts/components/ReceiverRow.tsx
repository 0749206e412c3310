/*
 * Shows the possible receivers as a scrolling row of faces, beside the name of the chosen one. The
 * choice lives in the parent: a press only reports an id, and the name and ring change when a new
 * `chosen` comes back.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { sameId } from '@/core/sameId';
import type { Id } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { shortName } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { Avatar } from '@/ui/Avatar';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { roomFace } from '../../room/roomFace';
import type { Receiver } from '../createGifts';

interface ReceiverRowProps {
  receivers: readonly Receiver[];
  chosen?: Receiver;
  /**
   * Without it the faces are still drawn, but a press has no effect.
   */
  choose?: (id: Id) => void;
}

/** Chooses the receiver. */
export const ReceiverRow = ({ receivers, chosen, choose }: ReceiverRowProps) => (
  <View style={styles.head}>
    <View style={styles.words}>
      <Text role="heading" numberOfLines={1} style={textStyles.caption}>
        {Strings.liveGiftPanel_sendTo}
      </Text>
      <Text numberOfLines={1} style={[textStyles.strong, styles.name]}>
        {shortName(chosen?.name)}
      </Text>
    </View>
    <ScrollView
      horizontal
      role="radiogroup"
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.faces}
    >
      {receivers.map((one) => {
        // Compares by id and not by object, so `chosen` may be another record of the same person.
        // The result drives both the ring and the checked state of the radio button, which keeps
        // the two in step.
        const isChosen = sameId(one.id, chosen?.id);
        return (
          <Tappable
            key={one.id}
            role="radio"
            aria-label={one.name}
            aria-checked={isChosen}
            onPress={() => choose?.(one.id)}
            style={styles.face}
          >
            <Avatar source={roomFace(one)} size={40} ring={isChosen ? olBlue : 'transparent'} />
          </Tappable>
        );
      })}
    </ScrollView>
  </View>
);

const { olBlue, space, touch } = getTheme();
/**
 * The limited width of the words leaves the remaining room to the faces, and longer names are cut
 * to one line.
 */
const styles = StyleSheet.create({
  head: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    // The head has no start button.
    marginStart: -touch,
  },
  words: { maxWidth: 112 },
  name: { lineHeight: 20 },
  faces: { flexGrow: 1 },
  face: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
});
