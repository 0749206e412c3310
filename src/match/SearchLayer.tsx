import { getTheme } from '@/core/Theme';
import { changeTab, useSelectedTab } from '@/main/mainTabs';
import { minimizeWaitingView, useMatchLine } from '@/main/matchLine';
import type { Navigator } from '@/platform/navigator/types';
import { MatchingBubble } from './components/MatchingBubble';
import { Raised } from './components/Raised';
import WaitingScreen from './screens/WaitingScreen';

/** What the main screen shows of the search over its tabs: the line itself, or a bubble that leads back to it. */
export default function SearchLayer({ navigator }: { navigator: Navigator }) {
  const line = useMatchLine();
  const isElsewhere = useSelectedTab() !== 'match';
  return (
    <>
      {line.waitingBubbleVisible && isElsewhere && (
        <MatchingBubble
          isBoostOffered={Boolean(line.fastMatchEnabled && !line.fastMatchSuccess)}
          onPress={() => changeTab('match')}
        />
      )}
      <Raised isUp={Boolean(line.isWaitingViewVisible)} ms={getTheme().motion.calm}>
        <WaitingScreen navigator={navigator} hide={() => minimizeWaitingView(navigator)} />
      </Raised>
    </>
  );
}
