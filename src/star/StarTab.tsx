/*
 * Lays out a bar of buttons, the tabs if there are several, and one swiped page for each name in
 * `pages`. `useStarPages` keeps the open page, and both the tabs and the swipes change it through
 * `turnTo`. Three names have views of their own; any other name becomes a `ListPage` with the
 * content type that `contentTypeOf` gives for it. The open page also decides whether the bar has a
 * filter.
 */
import { shouldShowAngelTab } from '@/core/session/member';
import { SearchKeywordBtn } from '@/core/tracking/ButtonNames';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useUser } from '@/core/useUser';
import { NearbyMaskView } from '@/events/masks/NearbyMaskView';
import { Strings } from '@/i18n/Strings';
import { TopPicks } from '@/picks/TopPicks';
import type { Navigator } from '@/platform/navigator/types';
import { UpgradeButton } from '@/purchase/UpgradeButton';
import { SettingsAvatarButton } from '@/ui/navbar/SettingsAvatarButton';
import { TabNavbar } from '@/ui/navbar/TabNavbar';
import { SceneContainer } from '@/ui/SceneContainer';
import { SwipePages } from '@/ui/SwipePages';
import { TabBar } from '@/ui/TabBar';
import { HostPages } from './components/tabs/HostPages';
import { ListPage } from './components/tabs/ListPage';
import {
  FilterButton,
  RankingButton,
  SearchButton,
  SpotlightButton,
} from './components/tabs/listButtons';
import { contentTypeOf, hasFilter } from './components/tabs/starPages';
import { useStarPages } from './components/tabs/useStarPages';

/** The star tab, with members to call or wave at. */
export default function StarTab({ navigator }: { navigator: Navigator }) {
  // `spotlightEvent` serves the button in the bar and the list pages alike, and
  // `switchOnlineTabEvent` serves these tabs as well as those within `HostPages`, so all of them
  // report for the same screen.
  const { buttonClickEvent, spotlightEvent, switchOnlineTabEvent } =
    useScreenTracking('OnlineTabView');
  // Without a user both fields are undefined, and the ranking button is left out. It needs an
  // angel with premium chat enabled, and `shouldShowAngelTab` must be false.
  const { isAngel, premiumChatConfig } = useUser() ?? {};
  const { pages, open, turnTo, tabs } = useStarPages(switchOnlineTabEvent);
  // `open` is a name, but the tab bar and the swiped pages need its index. It has to be one of
  // `pages`, or this is -1, and `tabs` must follow the same order.
  const page = pages.indexOf(open);
  return (
    <SceneContainer>
      <TabNavbar
        isCrowded
        title={Strings.mainViewTitleStars}
        start={
          <>
            <SettingsAvatarButton navigator={navigator} />
            {hasFilter(open) && <FilterButton navigator={navigator} />}
          </>
        }
        end={
          <>
            <SpotlightButton spotlightEvent={spotlightEvent} />
            <UpgradeButton navigator={navigator} />
            {isAngel && premiumChatConfig?.enabled && !shouldShowAngelTab() && (
              <RankingButton navigator={navigator} />
            )}
            <SearchButton
              navigator={navigator}
              onPress={() => buttonClickEvent(SearchKeywordBtn.ClickSearchFromOnline)}
            />
          </>
        }
      />
      {tabs.length > 1 && <TabBar tabs={tabs} page={page} onChange={turnTo} />}
      <SwipePages
        page={page}
        onChange={turnTo}
        pages={pages.map((name) =>
          name === 'premium' ? (
            <HostPages key={name} navigator={navigator} report={switchOnlineTabEvent} isInPage />
          ) : name === 'topPicks' ? (
            <TopPicks key={name} navigator={navigator} />
          ) : name === 'mask' ? (
            <NearbyMaskView key={name} navigator={navigator} />
          ) : (
            <ListPage
              key={name}
              contentType={contentTypeOf(name)}
              navigator={navigator}
              spotlightEvent={spotlightEvent}
            />
          ),
        )}
      />
    </SceneContainer>
  );
}
