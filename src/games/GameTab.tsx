/*
 * Lists the games in a tab under a banner that leads to a member's live room. A chosen game is not
 * played here: openGamePanel puts it into the shownGames store, and the panel over the tabs takes
 * it from there. The lobby gets no champions in this place.
 */
import { Image, ScrollView, StyleSheet } from 'react-native';
import { getRoyalRoomBanner } from '@/core/config/banners';
import { getLiveGamePanelAvailableGames } from '@/core/config/games';
import { getTheme, ww } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { visitMember } from '@/ui/members/visitMember';
import { SettingsAvatarButton } from '@/ui/navbar/SettingsAvatarButton';
import { TabNavbar } from '@/ui/navbar/TabNavbar';
import { SceneContainer } from '@/ui/SceneContainer';
import { Tappable } from '@/ui/Tappable';
import { GameLobby } from './GameLobby';
import { openGamePanel } from './openGamePanel';

/** The tab of the games, and above them the way into a featured live room. */
export default function GameTab({ navigator }: { navigator: Navigator }) {
  useScreenTracking('GameTabView');
  // The games on offer are in the member's record.
  useUser();
  return (
    <SceneContainer>
      <TabNavbar title={Strings.tabGame} start={<SettingsAvatarButton navigator={navigator} />} />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
        <RoomBanner navigator={navigator} />
        <GameLobby games={getLiveGamePanelAvailableGames()} play={openGamePanel} />
      </ScrollView>
    </SceneContainer>
  );
}

function RoomBanner({ navigator }: { navigator: Navigator }) {
  // The first banner alone is used. With an empty list banner is undefined, the two fallbacks
  // below turn that into empty objects, and the missing id ends in null, so the page simply starts
  // with the lobby.
  const [banner] = getRoyalRoomBanner();
  const { user, banner_url: uri } = banner ?? {};
  const { id, name } = user ?? {};
  if (id === undefined) return null;
  return (
    <Tappable aria-label={name} onPress={() => void visitMember(id, navigator)}>
      <Image source={{ uri }} resizeMode="contain" style={styles.banner} />
    </Tappable>
  );
}

const { space } = getTheme();
/**
 * The banner's height follows the width at 130 to 374: a ww of 374 gives 130, one of 748 gives
 * 260. Its width is less by the margins, and "contain" keeps the picture whole within that box.
 */
const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: space.xl, paddingVertical: space.l },
  banner: { width: ww - 2 * space.s, height: (ww * 130) / 374 },
});
