/*
 * Sets a navbar, with the page title and a settings avatar button at its start, above TopPicks in
 * one scene container, hands the same navigator to both, and keeps no state of its own.
 */
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { SettingsAvatarButton } from '@/ui/navbar/SettingsAvatarButton';
import { TabNavbar } from '@/ui/navbar/TabNavbar';
import { SceneContainer } from '@/ui/SceneContainer';
import { TopPicks } from './TopPicks';

/** The top picks as a main tab, for members who have it. */
export default function TopPicksTab({ navigator }: { navigator: Navigator }) {
  return (
    <SceneContainer>
      <TabNavbar
        title={Strings.topPicksView_title}
        start={<SettingsAvatarButton navigator={navigator} />}
      />
      <TopPicks navigator={navigator} />
    </SceneContainer>
  );
}
