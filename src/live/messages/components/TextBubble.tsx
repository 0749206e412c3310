/*
 * Draws a spoken line in a bubble whose look depends on the sender and their knight decoration.
 * The look also gives the ink for the words and for the mention, so the colours fit the bubble.
 */
import { StyleSheet, Text } from 'react-native';
import { readable } from '@/core/readable';
import { appDirection, within } from '@/i18n/direction';
import { useRoom } from '../../room/useRoom';
import type { ChatLine } from '../ChatLine';
import { bubbleLook, mentionInk } from '../state/bubbleLook';
import { BorderedMessageBox } from './Bubble';
import { LineText } from './LineText';

interface TextBubbleProps {
  line: ChatLine;
  /** Replaces the line's own text. */
  words?: string;
}

/** Somebody's text. A press mentions them in the field. */
export function TextBubble({ line, words = line.text }: TextBubbleProps) {
  const { input, knight } = useRoom();
  const { user, mention } = line;
  // A line may come without a user; bubbleLook then gets a bare object with an id, and the press
  // tags no name.
  const look = bubbleLook(user ?? { id: '' }, knight.useDecorationOf(user?.id));
  return (
    <BorderedMessageBox look={look}>
      <LineText isSpeech sender={user} ink={look?.ink} onPress={() => input.tagUser(user?.name)}>
        {mention && <Text style={[styles.mention, { color: mentionInk(look) }]}>{mention}</Text>}
        {within(appDirection(), readable(words ?? ''))}
      </LineText>
    </BorderedMessageBox>
  );
}

const styles = StyleSheet.create({ mention: { fontWeight: '700' } });
