/*
 * Shows the live rooms as pages that can be turned by tab, by swipe or by an event. `livePages`
 * builds the pages for the chosen region, and the only state here is which of them was chosen. The
 * tab bar and the swiped pages both get the derived `page` and both report to `turnTo`, which
 * keeps them in step. Separately, a timer prepares the screen of a room once the tab has been open
 * for a while.
 */
import { Fragment, useEffect, useState } from 'react';
import { SearchKeywordBtn } from '@/core/tracking/ButtonNames';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useEvent } from '@/core/useEvent';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { AudioManager } from '@/media/AudioManager';
import { prepareScreen } from '@/platform/navigator/screenCode';
import type { Navigator } from '@/platform/navigator/types';
import { SettingsAvatarButton } from '@/ui/navbar/SettingsAvatarButton';
import { TabNavbar } from '@/ui/navbar/TabNavbar';
import { SceneContainer } from '@/ui/SceneContainer';
import { SwipePages } from '@/ui/SwipePages';
import { TabBar } from '@/ui/TabBar';
import { EventsPage } from './components/live/EventsPage';
import { GoLiveButton } from './components/live/GoLiveButton';
import { livePages } from './components/live/livePages';
import { GenderButton, RegionButton } from './components/live/roomChoices';
import { StarList } from './components/StarList';
import { RankingButton, SearchButton } from './components/tabs/listButtons';
import { useRoomChoice } from './state/roomChoice';

/** The lists load first, then the code of live rooms. */
const CALM_MS = 1_000;

/** The live tab, with all members on air. */
export default function LiveTab({ navigator }: { navigator: Navigator }) {
  useUser();
  const { buttonClickEvent, switchOnlineTabEvent } = useScreenTracking('LiveTabView');
  const { regionId } = useRoomChoice();
  const pages = livePages(regionId);
  const first = pages.findIndex(({ isEvents }) => !isEvents);
  // Counted from the first page of rooms, since some languages have a page of events before it.
  const [chosen, choose] = useState(0);
  // With a page of events in front, `first` is 1, so the initial 0 opens page 1, the first with
  // rooms. The limits matter when a change of region leaves fewer pages: 1 + 2 becomes 2 if there
  // are three. Without rooms `first` is -1, which is raised to 0.
  const page = Math.max(0, Math.min(first + chosen, pages.length - 1));

  // `next` is an index among all pages, events included, unlike `chosen`.
  function turnTo(next: number) {
    const [from, to] = [pages[page], pages[next]];
    // An index without a page, or the page already open, must neither be tracked nor stop the
    // audio.
    if (!from || !to || from === to) return;
    switchOnlineTabEvent(from.contentType, to.contentType);
    AudioManager.sharedInstance().stopAngelAudioByEmit();
    // Turning to a page of events at 0 stores -1 when `first` is 1, and adding `first` again gives
    // 0.
    choose(next - first);
  }
  // If there is just one page, index 1 doesn't exist and `turnTo` does nothing.
  useEvent('StreamerVisited', () => turnTo(1));
  useEffect(() => {
    const timer = setTimeout(() => prepareScreen('views.AngelRadioView'), CALM_MS);
    // Leaving the tab before the time is up cancels the preparation.
    return () => clearTimeout(timer);
  }, []);

  return (
    <SceneContainer>
      <TabNavbar
        title={Strings.tabLive}
        start={
          <>
            <SettingsAvatarButton navigator={navigator} />
            <GenderButton navigator={navigator} />
          </>
        }
        end={
          <>
            <RankingButton navigator={navigator} />
            <SearchButton
              navigator={navigator}
              onPress={() => buttonClickEvent(SearchKeywordBtn.ClickSearchFromLive)}
            />
            <GoLiveButton navigator={navigator} />
          </>
        }
      />
      {pages.length > 1 && (
        <TabBar tabs={pages.map(({ title }) => ({ label: title }))} page={page} onChange={turnTo} />
      )}
      <SwipePages
        page={page}
        onChange={turnTo}
        pages={pages.map(({ contentType, isEvents, isRegional }) =>
          isEvents ? (
            <EventsPage key={contentType} navigator={navigator} />
          ) : (
            <Fragment key={contentType}>
              {isRegional && <RegionButton navigator={navigator} />}
              <StarList contentType={contentType} navigator={navigator} />
            </Fragment>
          ),
        )}
      />
    </SceneContainer>
  );
}
