/*
 * Lays out the tab: a navbar whose buttons depend on the user, above the pages of hosts. One
 * tracker, named 'AngelTabView', serves both, recording presses on search and, through report,
 * what HostPages passes on. The component keeps no state and hands its navigator down to the
 * parts.
 */
import { SearchKeywordBtn } from '@/core/tracking/ButtonNames';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { SettingsAvatarButton } from '@/ui/navbar/SettingsAvatarButton';
import { TabNavbar } from '@/ui/navbar/TabNavbar';
import { SceneContainer } from '@/ui/SceneContainer';
import { HostPages } from './components/tabs/HostPages';
import { RankingButton, RecordsButton, SearchButton } from './components/tabs/listButtons';

/** The tab of paid hosts. */
export default function AngelTab({ navigator }: { navigator: Navigator }) {
  // Without a user both fields are undefined, so the records and ranking buttons stay away while
  // settings and search remain.
  const { isAngel, premiumChatConfig } = useUser() ?? {};
  const { buttonClickEvent, switchOnlineTabEvent } = useScreenTracking('AngelTabView');
  return (
    <SceneContainer>
      <TabNavbar
        title={Strings.onlineTabView_selected}
        start={
          <>
            <SettingsAvatarButton navigator={navigator} />
            {isAngel && <RecordsButton navigator={navigator} />}
          </>
        }
        end={
          <>
            {premiumChatConfig?.enabled && <RankingButton navigator={navigator} />}
            <SearchButton
              navigator={navigator}
              onPress={() => buttonClickEvent(SearchKeywordBtn.ClickSearchFromAngel)}
            />
          </>
        }
      />
      <HostPages navigator={navigator} report={switchOnlineTabEvent} />
    </SceneContainer>
  );
}
