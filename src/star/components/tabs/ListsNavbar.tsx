import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme } from '@/core/Theme';
import type { Navigator } from '@/platform/navigator/types';
import { SettingsAvatarButton } from '@/ui/navbar/SettingsAvatarButton';
import { textStyles } from '@/ui/textStyles';

interface ListsNavbarProps {
  title: string;
  navigator: Navigator;
  /** Stands beside the member's own face. */
  start?: ReactNode;
  end?: ReactNode;
}

/** The bar of a tab with lists of people. */
export const ListsNavbar = ({ title, navigator, start, end }: ListsNavbarProps) => (
  <View style={[styles.bar, { marginTop: useSafeAreaInsets().top }]}>
    <View style={styles.side}>
      <SettingsAvatarButton navigator={navigator} />
      {start}
    </View>
    <Text role="heading" numberOfLines={1} style={[textStyles.title, styles.title]}>
      {title}
    </Text>
    <View style={[styles.side, styles.end]}>{end}</View>
  </View>
);

const { space, touch } = getTheme();
const styles = StyleSheet.create({
  bar: { height: 52, flexDirection: 'row', alignItems: 'center', paddingHorizontal: space.s },
  // As long as neither side has more than two buttons, the title stands in the middle.
  side: { flexGrow: 1, minWidth: 2 * touch, flexDirection: 'row', alignItems: 'center' },
  end: { justifyContent: 'flex-end' },
  title: { flexShrink: 1, textAlign: 'center' },
});
