/*
 * Lists the rewards open to a member in Taiwan: gift cards on a web page and a partner's offer
 * behind an outside link. Each row has its own conditions, and the component draws nothing if
 * neither holds. Both conditions are worked out during the render from the session, the
 * configuration and the `me` that the parent passes in.
 */
import { StyleSheet, View } from 'react-native';
import { getLineVipBlockURL } from '@/core/config/offers';
import { UserTabs } from '@/core/mainScreen/UserTabs';
import { quietly } from '@/core/quietly';
import { isInTW } from '@/core/session/languages';
import { session } from '@/core/session/state';
import { settings } from '@/core/settings';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { openUrl } from '@/platform/links';
import { Button } from '@/ui/Button';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { Group } from '@/ui/Group';
import { IconButton } from '@/ui/IconButton';
import { ListRow } from '@/ui/ListRow';
import { useOwnPage } from '../state/OwnPage';

/** Gift cards and a partner's free cans, for members in Taiwan. */
export function Rewards({ me }: { me: User }) {
  const { navigator, buttonClickEvent } = useOwnPage();
  if (!isInTW()) return null;
  // Contracted streamers don't get gift cards. A member without `streamerLevelInfo` counts as not
  // contracted.
  const hasGiftCards = !session.isValidVersionInReview && !me.streamerLevelInfo?.isContracted;
  const partner = getLineVipBlockURL();
  // Needs an address and at least one of the two features. Because the condition starts with
  // `partner`, TypeScript knows it to be a filled string wherever `hasPartner` has been checked,
  // as in the button below.
  const hasPartner = partner && (me.premiumChatConfig?.enabled || UserTabs.isOLLiveTabExist());
  // Without this an empty group would be left on the page.
  if (!hasGiftCards && !hasPartner) return null;

  const openGiftCards = () =>
    navigator.push({
      screen: 'views.BrowserView',
      passProps: {
        title: Strings.overviewGift,
        url: `${settings.EVENT_PAGE_DOMAIN}/Web/event/2023/08_gift_exchange/`,
      },
    });
  // The dialogs are loaded on the press, not together with the page.
  const explain = async () =>
    (await catalog()).alert(
      Strings.starPersonalView_rewardedCoinAlertTitle,
      Strings.starPersonalView_rewardedCoinAlertDesc,
      { text: Strings.ok },
      navigator,
    );
  // The click is recorded without waiting for the link to open.
  const openPartner = (address: string) => {
    quietly(() => openUrl(address));
    buttonClickEvent('LineCansReward_StarPersonalView');
  };

  return (
    <Group>
      {hasGiftCards && <ListRow title={Strings.overviewGift} onPress={openGiftCards} />}
      {hasPartner && (
        <ListRow
          title={Strings.lineGetCoinRewardDialog_title}
          trailing={
            <View style={styles.ways}>
              <IconButton
                icon="icon_info"
                size={20}
                color={getTheme().text.quiet}
                label={Strings.starPersonalView_rewardedCoinAlertTitle}
                onPress={explain}
              />
              <Button
                tone="quiet"
                text={Strings.purchaseBlockDialog_cta}
                onPress={() => openPartner(partner)}
              />
            </View>
          }
        />
      )}
    </Group>
  );
}

const styles = StyleSheet.create({
  ways: { flexDirection: 'row', alignItems: 'center' },
});
