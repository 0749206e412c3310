import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { Entering, type Entrance } from '@/ui/dialogs/Entrance';
import { Icon } from '@/ui/Icon';
import { BarButton } from '@/ui/navbar/BarButton';
import { openSettings } from '@/ui/openSettings';
import { textStyles } from '@/ui/textStyles';

interface StoreBarProps {
  navigator: Navigator;
  title?: string;
  back?: () => void;
}

const popping: Entrance = {
  animate: { scale: 0, opacity: 0 },
  duration: getTheme().motion.calm,
  delay: 500,
};

export const StoreBar = ({ navigator, title, back }: StoreBarProps) => (
  <View style={[styles.bar, { marginTop: useSafeAreaInsets().top }]}>
    <View style={styles.side}>
      {back && (
        <BarButton label={Strings.back} onPress={back}>
          <Icon name="icon_back" />
        </BarButton>
      )}
    </View>
    <Text role="heading" numberOfLines={1} style={[textStyles.title, styles.title]}>
      {title}
    </Text>
    <View style={[styles.side, styles.end]}>
      <Entering entrance={popping} settles>
        <BarButton label={Strings.setting} onPress={() => openSettings(navigator)}>
          <Icon name="icon_setting" />
        </BarButton>
      </Entering>
    </View>
  </View>
);

const { space } = getTheme();
const styles = StyleSheet.create({
  bar: { height: 52, flexDirection: 'row', alignItems: 'center', paddingHorizontal: space.s },
  side: { flex: 1, flexDirection: 'row' },
  end: { justifyContent: 'flex-end' },
  title: { flexShrink: 1 },
});
