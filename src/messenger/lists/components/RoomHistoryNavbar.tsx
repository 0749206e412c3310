import { Image, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { EventBus } from '@/core/EventBus';
import { session } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { PurchaseIntroBtn, PurchaseIntroFeature } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { ImageAssets } from '@/ui/images';
import { BarButton } from '@/ui/navbar/BarButton';
import { SettingsAvatarButton } from '@/ui/navbar/SettingsAvatarButton';
import { textStyles } from '@/ui/textStyles';

/** The bar of the messages tab. */
export function RoomHistoryNavbar({ navigator }: { navigator: Navigator }) {
  const { top } = useSafeAreaInsets();
  const { user } = session;
  const upgrade = () =>
    EventBus.emit('OpenPremiumPaywall', {
      navigator,
      kind: 'premium',
      introBtnEvent: {
        btnName: PurchaseIntroBtn.TopbarDiamondBuy,
        btnFeature: PurchaseIntroFeature.GeneralUpgrade,
      },
    });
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
        <SettingsAvatarButton userInfo={user} navigator={navigator} />
      </View>
      <Text role="heading" numberOfLines={1} style={textStyles.title}>
        {Strings.roomHistoryListViewTitle}
      </Text>
      <View style={[styles.side, styles.end]}>
        {!user?.membership?.is_premium && (
          <BarButton label={Strings.helloUpgrade} onPress={upgrade}>
            <Image source={ImageAssets.icon_graphic_diamond} style={styles.icon} />
          </BarButton>
        )}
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
