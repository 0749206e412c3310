import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Icon } from './Icon';
import { Row } from './Row';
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
export const ListRow = ({
  title,
  detail,
  leading,
  trailing,
  danger,
  disabled,
  onPress,
}: ListRowProps) => (
  <Row disabled={disabled} onPress={onPress} style={onPress && disabled && styles.disabled}>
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
  </Row>
);

const { text } = getTheme();
const styles = StyleSheet.create({
  // Beside the edge where reading begins, whatever language it is in.
  texts: { flex: 1, alignItems: 'flex-start' },
  danger: { color: text.danger },
  disabled: { opacity: 0.4 },
});
