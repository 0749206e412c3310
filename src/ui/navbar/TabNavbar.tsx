import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme } from '@/core/Theme';
import { textStyles } from '../textStyles';

interface TabNavbarProps {
  title?: string;
  start?: ReactNode;
  end?: ReactNode;
  /** For more than three buttons on a side: the title is no longer centred. */
  isCrowded?: boolean;
}

/** The transparent bar of a main tab's page. */
export function TabNavbar({ title, start, end, isCrowded }: TabNavbarProps) {
  const { top } = useSafeAreaInsets();
  const side = [styles.side, isCrowded && styles.crowded];
  return (
    <View style={[styles.bar, { marginTop: top }]}>
      <View style={side}>{start}</View>
      <View style={styles.middle}>
        <Text role="heading" numberOfLines={2} style={[textStyles.title, styles.title]}>
          {title}
        </Text>
      </View>
      <View style={[side, styles.end]}>{end}</View>
    </View>
  );
}

export const TAB_NAVBAR_HEIGHT = 52;
const { space, touch } = getTheme();
const styles = StyleSheet.create({
  bar: {
    minHeight: TAB_NAVBAR_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: space.s,
  },
  side: {
    flexGrow: 1,
    flexBasis: 0,
    minWidth: 2 * touch,
    flexDirection: 'row',
    alignItems: 'center',
  },
  crowded: { flexBasis: 'auto' },
  end: { justifyContent: 'flex-end' },
  middle: {
    // Long titles in some languages need two lines.
    flexShrink: 1,
    // The buttons beside it have padding of their own. On Android texts block presses by default.
    marginHorizontal: -space.s,
    pointerEvents: 'none',
  },
  title: { lineHeight: 24, textAlign: 'center' },
});
