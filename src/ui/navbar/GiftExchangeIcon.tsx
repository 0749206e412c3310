/*
 * Shows a voucher button that opens the gift exchange page in the app's browser view. It takes no
 * space in the bar outside Taiwan, while the session's flag is set, or for a contracted streamer.
 */
import { Image } from 'react-native';
import { isInTW } from '@/core/session/languages';
import { session } from '@/core/session/state';
import { settings } from '@/core/settings';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { ImageAssets } from '../images';
import { BarButton } from './BarButton';

/** Lets members in Taiwan exchange received gifts. Hosts under contract are paid differently. */
export function GiftExchangeIcon({ navigator }: { navigator: Navigator }) {
  // Read before the early return, since hooks must run in every render. Without a user or their
  // level info, the member counts as not contracted.
  const user = useUser();
  if (!isInTW() || session.isValidVersionInReview || user?.streamerLevelInfo?.isContracted)
    return null;
  const url = `${settings.EVENT_PAGE_DOMAIN}/Web/event/2023/08_gift_exchange/`;
  return (
    <BarButton
      label={Strings.overviewGift}
      onPress={() =>
        navigator.push({
          screen: 'views.BrowserView',
          passProps: { url, title: Strings.overviewGift },
        })
      }
    >
      <Image source={ImageAssets.icon_gift_graphic_voucher} style={{ width: 24, height: 24 }} />
    </BarButton>
  );
}
