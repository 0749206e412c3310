import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Icon } from './Icon';
import { Row } from './Row';
import { textStyles } from './textStyles';

export interface ListRowProps {
  title: string;
  detail?: string;
  /** The current choice. */
  value?: string;
  /** Precedes the title: a picture or an icon. */
  leading?: ReactNode;
  /** Stands at the end, by default an arrow if the row can be pressed. */
  trailing?: ReactNode;
  danger?: boolean;
  titleStyle?: StyleProp<TextStyle>;
  disabled?: boolean;
  onPress?: () => void;
}

/** A row of a list, with a title, details and an action. */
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
  // At the start of the line in every language.
  texts: { flex: 1, alignItems: 'flex-start' },
  value: { flexShrink: 1, maxWidth: '60%' },
  danger: { color: text.danger },
  disabled: { opacity: 0.4 },
});
