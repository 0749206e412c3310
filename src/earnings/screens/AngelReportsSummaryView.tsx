/*
 * Puts a tab bar over swipeable pages, one for each kind of work open to the member, with cash
 * withdrawals as a page of its own kind. Tabs and pages are drawn from the same array and share
 * one position, so a tap and a swipe keep each other in step.
 */
import { useEffect, useState } from 'react';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { SceneContainer } from '@/ui/SceneContainer';
import { SwipePages } from '@/ui/SwipePages';
import { TabBar } from '@/ui/TabBar';
import { AngelReportsPage } from '../components/AngelReportsPage';
import { CashPage } from '../components/CashPage';
import { PageIndex, pageNames, pagesFor } from '../state/reports';

/** The member's work and earnings as a host, a page for each kind of work. */
export default function AngelReportsSummaryView({
  navigator,
}: ScreenProps<'views.AngelReportsSummaryView'>) {
  useScreenTracking('AngelReportsSummaryView');
  const me = useUser();
  // Worked out for the first render and then kept, so the pages do not shift under the current
  // position if the user changes.
  const [pages] = useState(() => pagesFor(me));
  // A position in pages, not a PageIndex: the member may have fewer pages than there are kinds.
  const [place, setPlace] = useState(0);
  const mayExchange = Boolean(me?.isAmateurUser && me.catnipsCansExchangeConfig?.enabled);
  // Buttons belong to the navigator, outside this tree, and so are set in an effect once the
  // member may exchange.
  useEffect(() => {
    if (!mayExchange) return;
    const callback = () =>
      navigator.push({ screen: 'views.WithdrawCansView', title: Strings.withdrawView_title });
    navigator.setButtons({
      rightButtons: [
        { id: 'earningButton', component: 'button.EarningButton', passProps: { callback } },
      ],
    });
  }, [mayExchange, navigator]);

  return (
    <SceneContainer>
      <TabBar
        tabs={pages.map((page) => ({ label: pageNames[page] }))}
        page={place}
        onChange={setPlace}
      />
      <SwipePages
        pages={pages.map((page) =>
          page === PageIndex.Withdraw ? (
            <CashPage key={page} />
          ) : (
            <AngelReportsPage key={page} page={page} navigator={navigator} />
          ),
        )}
        page={place}
        onChange={setPlace}
      />
    </SceneContainer>
  );
}
