import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Group } from '@/ui/Group';
import { Icon } from '@/ui/Icon';
import { Row } from '@/ui/Row';

interface FactProps {
  title: string;
  children: ReactNode;
  /** Only for those who may change it. */
  onPress?: () => void;
}

/** One thing about a clan, under its title. */
export const Fact = ({ title, children, onPress }: FactProps) => (
  <Group title={title}>
    <Row onPress={onPress}>
      <View style={styles.content}>{children}</View>
      {onPress && <Icon name="icon_next" size={18} color={getTheme().text.quiet} />}
    </Row>
  </Group>
);

const styles = StyleSheet.create({ content: { flex: 1, alignItems: 'flex-start' } });
