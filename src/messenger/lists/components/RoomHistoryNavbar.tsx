import { Image, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { UpgradeButton } from '@/purchase/UpgradeButton';
import { ImageAssets } from '@/ui/images';
import { BarButton } from '@/ui/navbar/BarButton';
import { GiftExchangeIcon } from '@/ui/navbar/GiftExchangeIcon';
import { SettingsAvatarButton } from '@/ui/navbar/SettingsAvatarButton';
import { textStyles } from '@/ui/textStyles';

/** The bar of the messages tab. */
export function RoomHistoryNavbar({ navigator }: { navigator: Navigator }) {
  const { top } = useSafeAreaInsets();
  const title = Strings.followListView_title;
  const openContacts = () =>
    navigator.push({
      screen: 'views.FollowListView',
      title,
      navigatorStyle: { navBarNoBorder: true },
    });
  return (
    <View style={[styles.bar, { paddingTop: top }]}>
      <View style={styles.side}>
        <SettingsAvatarButton navigator={navigator} />
        <GiftExchangeIcon navigator={navigator} />
      </View>
      <Text role="heading" numberOfLines={1} style={textStyles.title}>
        {Strings.roomHistoryListViewTitle}
      </Text>
      <View style={[styles.side, styles.end]}>
        <UpgradeButton navigator={navigator} />
        <BarButton label={title} onPress={openContacts}>
          <Image source={ImageAssets.icon_contact} style={styles.icon} />
        </BarButton>
      </View>
    </View>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: space.s },
  side: { flex: 1, minHeight: 52, flexDirection: 'row', alignItems: 'center' },
  end: { justifyContent: 'flex-end' },
  icon: { width: 24, height: 24 },
});
