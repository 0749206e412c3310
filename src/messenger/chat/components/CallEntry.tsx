import { StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { secondFormatter } from '@/core/time/clockTexts';
import { getTimePeriod } from '@/core/time/periods';
import { Icon } from '@/ui/Icon';
import { Tappable } from '@/ui/Tappable';
import { lineOf } from '../../state/entryWords';
import { useChat } from '../ChatContext';
import { Bubble } from './Bubble';
import { bubbleStyles } from './bubbleStyles';
import type { EntryProps } from './EntryProps';

/** The outcome of a call. A missed one can be called back. */
export function CallEntry({ message, isOwn }: EntryProps) {
  const { call } = useChat();
  const { kind, acceptTime, hangupTime } = message;
  const isMissed = kind === 'missedCall';
  const { icon = 'icon_hand_up', text } = lineOf(kind);
  const hasTalked = !isMissed && acceptTime && hangupTime;
  const talked = hasTalked ? `  ${secondFormatter(getTimePeriod(acceptTime, hangupTime))}` : '';
  const content = (
    <>
      <Icon name={icon} size={18} />
      <Text style={bubbleStyles.text}>{text + talked}</Text>
    </>
  );
  return (
    <Bubble isOwn={isOwn} color={isMissed && !isOwn ? getTheme().solid.red : undefined}>
      {/* One control for both cases keeps the layout. */}
      <Tappable
        disabled={!isMissed}
        role={isMissed ? 'button' : undefined}
        onPress={call}
        style={[bubbleStyles.row, styles.touch]}
      >
        {content}
      </Tappable>
    </Bubble>
  );
}

/** The whole bubble takes the press, and a little beyond. */
const AROUND = 11;
const styles = StyleSheet.create({
  touch: { margin: -AROUND, padding: AROUND },
});
