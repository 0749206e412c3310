/*
 * Fills the shared tab bar with this tab's buttons: settings and gift exchange at the start,
 * upgrade and contacts at the end. All of them work through the navigator passed in, and the bar
 * holds no state.
 */
import { Image } from 'react-native';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { UpgradeButton } from '@/purchase/UpgradeButton';
import { ImageAssets } from '@/ui/images';
import { BarButton } from '@/ui/navbar/BarButton';
import { GiftExchangeIcon } from '@/ui/navbar/GiftExchangeIcon';
import { SettingsAvatarButton } from '@/ui/navbar/SettingsAvatarButton';
import { TabNavbar } from '@/ui/navbar/TabNavbar';

/** The bar of the messages tab. */
export function RoomHistoryNavbar({ navigator }: { navigator: Navigator }) {
  // Used twice: as the title of the pushed screen and as the label of the contacts button, which
  // shows only an icon.
  const title = Strings.followListView_title;
  // Pushes the contacts screen and asks for a navigation bar without a border.
  const openContacts = () =>
    navigator.push({
      screen: 'views.FollowListView',
      title,
      navigatorStyle: { navBarNoBorder: true },
    });
  return (
    <TabNavbar
      title={Strings.roomHistoryListViewTitle}
      start={
        <>
          <SettingsAvatarButton navigator={navigator} />
          <GiftExchangeIcon navigator={navigator} />
        </>
      }
      end={
        <>
          <UpgradeButton navigator={navigator} />
          <BarButton label={title} onPress={openContacts}>
            <Image source={ImageAssets.icon_contact} style={{ width: 24, height: 24 }} />
          </BarButton>
        </>
      }
    />
  );
}
