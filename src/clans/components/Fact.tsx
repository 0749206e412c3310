import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Group } from '@/ui/Group';
import { Icon } from '@/ui/Icon';
import { Row } from '@/ui/Row';
import { textStyles } from '@/ui/textStyles';

interface FactProps {
  title: string;
  children: ReactNode;
  /** Only for those who may change it. */
  onPress?: () => void;
}

/** A text, or the hint to write one. */
export const Written = ({ text, hint }: { text?: string; hint: string }) => (
  <Text numberOfLines={6} style={text ? textStyles.body : textStyles.small}>
    {text || hint}
  </Text>
);

/** A titled detail of a clan. */
export const Fact = ({ title, children, onPress }: FactProps) => (
  <Group title={title}>
    <Row onPress={onPress}>
      <View style={styles.content}>{children}</View>
      {onPress && <Icon name="icon_next" size={18} color={getTheme().text.quiet} />}
    </Row>
  </Group>
);

const styles = StyleSheet.create({ content: { flex: 1, alignItems: 'flex-start' } });
