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
  const { top } = useSafeAreaInsets();
  const bar = (
    <View style={[styles.bar, { marginTop: top }]}>
      <View style={styles.side}>
        <SettingsAvatarButton navigator={navigator} />
      </View>
      <Text role="heading" numberOfLines={1} style={textStyles.title}>
        {user?.name}
      </Text>
      <View style={styles.side} />
    </View>
  );
  return <Placeholder bar={bar} />;
}

const { space } = getTheme();
const styles = StyleSheet.create({
  bar: { height: 52, flexDirection: 'row', alignItems: 'center', paddingHorizontal: space.s },
  side: { flex: 1, flexDirection: 'row' },
});
