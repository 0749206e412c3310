import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Icon } from './Icon';
import { textStyles } from './textStyles';

interface ListRowProps {
  title: string;
  detail?: string;
  /** Stands before the title: a picture, an icon. */
  leading?: ReactNode;
  /** Stands at the end; a row that can be pressed has an arrow there unless told otherwise. */
  trailing?: ReactNode;
  danger?: boolean;
  disabled?: boolean;
  onPress?: () => void;
}

/** One line of a list: what it is, more about it, and where a press leads. */
export function ListRow({
  title,
  detail,
  leading,
  trailing,
  danger,
  disabled,
  onPress,
}: ListRowProps) {
  const content = (
    <>
      {leading}
      <View style={styles.texts}>
        <Text style={[textStyles.strong, danger && styles.danger]}>{title}</Text>
        {detail && <Text style={textStyles.small}>{detail}</Text>}
      </View>
      {trailing === undefined && onPress ? (
        <Icon name="icon_next" size={18} color={text.quiet} />
      ) : (
        trailing
      )}
    </>
  );
  if (!onPress) return <View style={styles.row}>{content}</View>;
  return (
    <Pressable
      role="button"
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed, disabled && styles.disabled]}
    >
      {content}
    </Pressable>
  );
}

const { surface, space, text } = getTheme();
const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
  },
  // Beside the edge where reading begins, whatever language it is in.
  texts: { flex: 1, alignItems: 'flex-start' },
  danger: { color: text.danger },
  pressed: { backgroundColor: surface.fill },
  disabled: { opacity: 0.4 },
});
