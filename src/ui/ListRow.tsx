import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Icon } from './Icon';
import { Row } from './Row';
import { textStyles } from './textStyles';

export interface ListRowProps {
  title: string;
  detail?: string;
  /** What is chosen. */
  value?: string;
  /** Stands before the title: a picture, an icon. */
  leading?: ReactNode;
  /** Stands at the end; a row that can be pressed has an arrow there unless told otherwise. */
  trailing?: ReactNode;
  danger?: boolean;
  titleStyle?: StyleProp<TextStyle>;
  disabled?: boolean;
  onPress?: () => void;
}

/** One line of a list: what it is, more about it, and where a press leads. */
export const ListRow = ({
  title,
  detail,
  value,
  leading,
  trailing,
  danger,
  titleStyle,
  disabled,
  onPress,
}: ListRowProps) => (
  <Row disabled={disabled} onPress={onPress} style={onPress && disabled && styles.disabled}>
    {leading}
    <View style={styles.texts}>
      <Text style={[textStyles.strong, danger && styles.danger, titleStyle]}>{title}</Text>
      {detail && <Text style={textStyles.small}>{detail}</Text>}
    </View>
    {value !== undefined && (
      <Text numberOfLines={1} style={[textStyles.body, styles.value]}>
        {value}
      </Text>
    )}
    {trailing === undefined && onPress ? (
      <Icon name="icon_next" size={18} color={text.quiet} />
    ) : (
      trailing
    )}
  </Row>
);

const { text } = getTheme();
const styles = StyleSheet.create({
  // Beside the edge where reading begins, whatever language it is in.
  texts: { flex: 1, alignItems: 'flex-start' },
  value: { flexShrink: 1, maxWidth: '60%' },
  danger: { color: text.danger },
  disabled: { opacity: 0.4 },
});
