/*
 * Loads the member's VIP info and shows it as tabs, swipeable pages and a progress part below
 * them. A change of the user runs the same load again, and the new info flows down into Levels.
 * Tabs and pages share one page number there, so that either can move the other. The header's
 * buttons lead to the rules and to the purchases.
 */
import { useEffect, useState } from 'react';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useEvent } from '@/core/useEvent';
import { useReply } from '@/core/useReply';
import { Strings } from '@/i18n/Strings';
import type { Navigator, ScreenProps } from '@/platform/navigator/types';
import { Loaded } from '@/ui/Loaded';
import { PillTabs } from '@/ui/PillTabs';
import { SceneContainer } from '@/ui/SceneContainer';
import { SwipePages } from '@/ui/SwipePages';
import { VipLevelPage } from '../components/VipLevelPage';
import { VipProgress } from '../components/VipProgress';
import { levelPages, pageOf } from '../state/levelPages';
import { fetchVIPInfoV2, type VipInfo } from '../VipInfoFetcher';

/** The member's VIP level, all others, and what they bring. */
export default function VipBadgeLevelView({ navigator }: ScreenProps<'views.VipBadgeLevelView'>) {
  useScreenTracking('VipBadgeLevelView');
  const reply = useReply(fetchVIPInfoV2);
  useEvent('AppCenterUserChanged', reply.load);
  // The buttons live in the navigator's header, outside this tree, so they are set in an effect
  // and again if the navigator changes.
  useEffect(() => {
    const openRules = () =>
      navigator.push({
        screen: 'views.VLevelRuleDescriptionView',
        title: Strings.starPersonalView_vipLevel,
        navigatorStyle: { navBarHidden: false },
      });
    const openRecords = () =>
      navigator.push({
        screen: 'views.ToppedUpRecordsView',
        title: Strings.latestToppedUpRecordsView_title,
      });
    navigator.setButtons({
      rightButtons: [
        {
          id: 'DescriptionButton',
          component: 'button.RuleDescriptionButton',
          passProps: { onButtonClick: openRules },
        },
        {
          id: 'ListButton',
          component: 'button.ListButton',
          passProps: { onButtonClick: openRecords },
        },
      ],
    });
  }, [navigator]);

  return (
    <SceneContainer>
      <Loaded reply={reply}>{(info) => <Levels info={info} navigator={navigator} />}</Loaded>
    </SceneContainer>
  );
}

function Levels({ info, navigator }: { info: VipInfo; navigator: Navigator }) {
  const { vipBadgeLevel } = info;
  const own = pageOf(vipBadgeLevel);
  // The own page counts as the initial value on the first render alone; later changes of level
  // come through the effect below.
  const [page, setPage] = useState(own);
  // A member who becomes noble, or rises, is led to the new rank.
  useEffect(() => {
    // Plain levels have page 0, so falling back to them moves nothing. With an unchanged own page
    // the effect doesn't run, and a reload leaves the member on the page they had chosen.
    if (own > 0) setPage(own);
  }, [own]);
  return (
    <>
      <PillTabs titles={levelPages.map(({ title }) => title)} page={page} onChange={setPage} />
      <SwipePages
        page={page}
        onChange={setPage}
        pages={levelPages.map(({ level }) => (
          <VipLevelPage key={level} level={level} reached={vipBadgeLevel} navigator={navigator} />
        ))}
      />
      <VipProgress info={info} navigator={navigator} />
    </>
  );
}
