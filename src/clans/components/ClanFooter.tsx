import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { IconButton } from '@/ui/IconButton';
import { ImageAssets } from '@/ui/images';
import { Spoken } from '@/ui/Spoken';
import { Tappable } from '@/ui/Tappable';
import { gachaPage, isPresident } from '../state/clanRules';
import { useClan } from '../state/ownClan';
import { openChat } from '../state/waysOn';
import { ClanDonateButton } from './ClanDonateButton';
import { LeaderChips } from './LeaderChips';
import { NewsDot } from './NewsDot';
import type { ClanTabProps } from './OwnClan';

interface ClanFooterProps extends ClanTabProps {
  /** The machine has one for the member. */
  hasCapsule: boolean;
}

/** The ways on from the clan: its chat, for the leader its members, the machine, and giving. */
export function ClanFooter({ navigator, tell, hasCapsule }: ClanFooterProps) {
  useUser();
  const { bottom } = useSafeAreaInsets();
  const { clan, unreadCount } = useClan();
  return (
    <View style={[styles.footer, { paddingBottom: bottom + space.s }]}>
      <View>
        <IconButton
          icon="icon_tab_chat"
          label={Strings.tabChat}
          disabled={!clan?.groupRoom}
          onPress={() => openChat(navigator)}
        />
        {unreadCount > 0 && <NewsDot />}
      </View>
      {isPresident() && clan && <LeaderChips navigator={navigator} />}
      <View style={styles.space} />
      <Tappable
        onPress={() =>
          navigator.push({
            screen: 'views.BrowserView',
            title: Strings.clanGacha,
            passProps: { url: gachaPage() },
          })
        }
        style={styles.machine}
      >
        <Spoken>{Strings.clanGacha}</Spoken>
        <Image source={ImageAssets.icon_clan_gecha} style={styles.sign} />
        {hasCapsule && <NewsDot />}
      </Tappable>
      <ClanDonateButton navigator={navigator} tell={tell} />
    </View>
  );
}

const { space, surface, touch } = getTheme();
const styles = StyleSheet.create({
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingTop: space.s,
    paddingHorizontal: space.s,
    backgroundColor: surface.raised,
  },
  space: { flex: 1 },
  machine: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
  sign: { width: 24, height: 24 },
});
