import { Text } from 'react-native';
import { readable } from '@/core/readable';
import { getTheme } from '@/core/Theme';
import { useRoom } from '../../room/useRoom';
import type { ChatLine } from '../ChatLine';
import { bubbleLook } from '../state/bubbleLook';
import { BorderedMessageBox } from './Bubble';
import { Said } from './Said';

interface TextBubbleProps {
  line: ChatLine;
  /** Replaces the line's own text. */
  words?: string;
}

/** Somebody's text. A press mentions them in the field. */
export function TextBubble({ line, words = line.text }: TextBubbleProps) {
  const { input, knight } = useRoom();
  const { user, mention } = line;
  const look = bubbleLook(user ?? { id: '' }, knight.useDecorationOf(user?.id));
  return (
    <BorderedMessageBox look={look}>
      <Said isSpeech sender={user} ink={look?.ink} onPress={() => input.tagUser(user?.name)}>
        {mention && <Text style={{ color: getTheme().olBlue }}>{mention}</Text>}
        {readable(words ?? '')}
      </Said>
    </BorderedMessageBox>
  );
}
