import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import type { Navigator } from '@/platform/navigator/types';
import { SettingsAvatarButton } from '@/ui/navbar/SettingsAvatarButton';
import Placeholder from '@/ui/Placeholder';
import { textStyles } from '@/ui/textStyles';

/** A tab whose page is not built yet; the member's own page can be reached from here all the same. */
export default function UnbuiltTab({ navigator }: { navigator: Navigator }) {
  const user = useUser();
  const insets = useSafeAreaInsets();
  return (
    <View style={styles.page}>
      <View style={[styles.bar, { marginTop: insets.top }]}>
        <SettingsAvatarButton navigator={navigator} />
        <Text numberOfLines={1} style={[textStyles.title, styles.name]}>
          {user?.name}
        </Text>
      </View>
      <Placeholder />
    </View>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  page: { flex: 1 },
  bar: { flexDirection: 'row', alignItems: 'center', gap: space.s, padding: space.s },
  name: { flex: 1 },
});
