import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Icon } from '@/ui/Icon';
import { ListRow } from '@/ui/ListRow';
import { textStyles } from '@/ui/textStyles';

interface FilterRowProps {
  title: string;
  value: string;
  /** Leads to the choice. */
  onPress?: () => void;
  /** The choice itself, where it has room in the row. */
  children?: ReactNode;
}

/** One wish: what it is about, and what is chosen. */
export const FilterRow = ({ title, value, onPress, children }: FilterRowProps) => (
  <View>
    <ListRow
      title={title}
      trailing={
        <View style={styles.value}>
          <Text numberOfLines={1} style={[textStyles.body, styles.text]}>
            {value}
          </Text>
          {onPress && <Icon name="icon_next" size={18} color={text.quiet} />}
        </View>
      }
      onPress={onPress}
    />
    {children && <View style={styles.choice}>{children}</View>}
  </View>
);

const { space, text } = getTheme();
const styles = StyleSheet.create({
  value: { maxWidth: '60%', flexDirection: 'row', alignItems: 'center', gap: space.s },
  text: { flexShrink: 1 },
  choice: { paddingHorizontal: space.s, marginTop: -space.s, paddingBottom: space.s },
});
