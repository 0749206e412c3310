/*
 * Draws the row of buttons at the foot of the clan page, which lead to other screens. The clan,
 * its unread count and its applicants come from `useClan`, while the mark on the machine comes
 * from the parent. The two buttons in the middle need both a president and a clan; chat and
 * machine are there for every member.
 */
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { Icon } from '@/ui/Icon';
import { ImageAssets } from '@/ui/images';
import { gachaPage, isPresident } from '../state/clanRules';
import { useClan } from '../state/ownClan';
import { openChat } from '../state/waysOn';
import { FooterButton } from './FooterButton';

interface ClanFooterProps {
  navigator: Navigator;
  /** The machine has a capsule for them. */
  hasCapsule: boolean;
}

/** Buttons to the clan's chat and machine and, for the leader, to the requests and the members. */
export function ClanFooter({ navigator, hasCapsule }: ClanFooterProps) {
  // The result is not used. `isPresident()` below is read during render, so the row needs a new
  // render to follow a change of role.
  useUser();
  // Keeps the buttons clear of the system's area at the bottom. `space.xs` is added to it, so a
  // gap remains where the inset is 0.
  const { bottom } = useSafeAreaInsets();
  const { clan, unreadCount, applyMembers } = useClan();
  // Shared by the leader's two screens, so that their bars look alike.
  const navigatorStyle = { navBarNoBorder: true };
  // Chat is disabled while `groupRoom` is missing, which covers the time without a clan too.
  return (
    <View style={[styles.footer, { paddingBottom: bottom + space.xs }]}>
      <FooterButton
        text={Strings.tabChat}
        hasNews={unreadCount > 0}
        disabled={!clan?.groupRoom}
        onPress={() => openChat(navigator)}
      >
        <Icon name="icon_tab_chat" size={SIGN} />
      </FooterButton>
      {isPresident() && clan && (
        <>
          <FooterButton
            text={Strings.clanViewApply}
            hasNews={applyMembers.length > 0}
            onPress={() =>
              navigator.push({
                screen: 'views.ClanApplyMembersView',
                title: Strings.clanViewApplyJoin,
                navigatorStyle,
              })
            }
          >
            <Icon name="icon_mail" size={SIGN} />
          </FooterButton>
          <FooterButton
            text={Strings.clanViewTabMembers}
            onPress={() =>
              navigator.push({
                screen: 'views.ClanMembersView',
                title: Strings.clanViewMembersManage,
                navigatorStyle,
              })
            }
          >
            <Icon name="icon_contact" size={SIGN} />
          </FooterButton>
        </>
      )}
      <FooterButton
        text={Strings.clanGacha}
        hasNews={hasCapsule}
        onPress={() =>
          navigator.push({
            screen: 'views.BrowserView',
            title: Strings.clanGacha,
            passProps: { url: gachaPage() },
          })
        }
      >
        <Image source={ImageAssets.icon_clan_gecha} style={styles.machine} />
      </FooterButton>
    </View>
  );
}

/**
 * One size for the icons and the machine's picture, so the four signs match.
 */
const SIGN = 24;
const { space, surface } = getTheme();
const styles = StyleSheet.create({
  footer: {
    flexDirection: 'row',
    paddingTop: space.xs,
    paddingHorizontal: space.s,
    backgroundColor: surface.raised,
  },
  machine: { width: SIGN, height: SIGN },
});
