/*
 * Draws the discover tab: a bar with the title and the settings avatar, and below it a scrolling
 * grid of tiles. Which tiles there are depends on the user, and each tile brings its own `open`,
 * which gets the navigator, the click tracking and the clan draw from here.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { SettingsAvatarButton } from '@/ui/navbar/SettingsAvatarButton';
import { TabNavbar } from '@/ui/navbar/TabNavbar';
import { SceneContainer } from '@/ui/SceneContainer';
import { EDGE, GAP, TileButton } from './components/TileButton';
import { tilesFor } from './state/tiles';
import { useClanDraw } from './state/useClanDraw';

/** The tab that leads to everything without a tab of its own. */
export default function DiscoverView({ navigator }: { navigator: Navigator }) {
  const { buttonClickEvent } = useScreenTracking('DiscoverView');
  // Without a user there are no tiles, and the grid stays empty below the bar.
  const me = useUser();
  // Held by the screen because two things need it: the news dot of the clan tile and the `open` of
  // the tiles.
  const clanDraw = useClanDraw();
  return (
    <SceneContainer>
      <TabNavbar
        title={Strings.tabDiscover}
        start={<SettingsAvatarButton navigator={navigator} />}
      />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.grid}>
        {me &&
          tilesFor(me).map((tile) => (
            <TileButton
              key={tile.id}
              tile={tile}
              hasNews={tile.id === 'clan' && clanDraw.isWaiting}
              onPress={() => tile.open({ navigator, buttonClickEvent, clanDraw })}
            />
          ))}
      </ScrollView>
    </SceneContainer>
  );
}

const { space } = getTheme();
/**
 * `GAP` and `EDGE` are the numbers from which TileButton works out its width. With other values
 * here, two tiles might no longer fit side by side.
 */
const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: GAP,
    paddingHorizontal: EDGE,
    paddingVertical: space.l,
  },
});
