/*
 * Draws one option of a radio list as a pressable row, with an optional leading element and
 * detail. The row keeps no state: `isChosen` comes from the caller, and a press only calls
 * `onPress`. `Toggle` receives the role, label and state, while the texts and the icon inside it
 * are the visible side of the same data.
 */
import { type ReactNode, useId } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Icon } from './Icon';
import { Toggle } from './Toggle';
import { textStyles } from './textStyles';

interface CheckRowProps {
  leading?: ReactNode;
  title: string;
  detail?: string;
  isChosen: boolean;
  onPress: () => void;
}

/** An option in a list, with a check mark when it is chosen. */
export function CheckRow({ leading, title, detail, isChosen, onPress }: CheckRowProps) {
  // Links `Toggle` to the visible detail: the same id goes into its `detail` and onto the text
  // below. It differs for each row, so several rows on a page don't clash.
  const id = useId();
  return (
    <Toggle
      role="radio"
      label={title}
      detail={detail ? { id, text: detail } : undefined}
      checked={isChosen}
      onPress={onPress}
      style={styles.row}
    >
      {leading}
      <View style={styles.texts}>
        <Text style={textStyles.strong}>{title}</Text>
        {detail && (
          <Text id={id} numberOfLines={1} style={textStyles.small}>
            {detail}
          </Text>
        )}
      </View>
      {isChosen && <Icon name="icon_check" size={20} color={olBlue} />}
    </Toggle>
  );
}

const { olBlue, surface, space } = getTheme();
const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    marginHorizontal: space.l,
    paddingVertical: space.s,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: surface.line,
  },
  // At the start of the line in every language.
  texts: { flex: 1, alignItems: 'flex-start' },
});
