import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { ListRow } from '@/ui/ListRow';

interface FilterRowProps {
  title: string;
  value: string;
  /** Leads to the choice. */
  onPress?: () => void;
  /** The choice itself, where it has room in the row. */
  children?: ReactNode;
}

/** One wish: what it is about, and what is chosen. */
export const FilterRow = ({ children, ...row }: FilterRowProps) => (
  <View>
    <ListRow {...row} />
    {children && <View style={styles.choice}>{children}</View>}
  </View>
);

const { space } = getTheme();
const styles = StyleSheet.create({
  choice: { paddingHorizontal: space.s, marginTop: -space.s, paddingBottom: space.s },
});
