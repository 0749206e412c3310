import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { ListRow } from '@/ui/ListRow';

interface FilterRowProps {
  title: string;
  value: string;
  /** Opens the choice. */
  onPress?: () => void;
  /** The choice itself, if it fits into the row. */
  children?: ReactNode;
}

/** One field of the filter, with its value. */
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
