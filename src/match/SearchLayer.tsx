/*
 * Combines the search line with the selected tab, the listening state and the state of the waiting
 * view, and holds no state itself. The bubble's press changes the tab, and hiding the full view
 * goes through `minimizeWaitingView`.
 */
import { changeTab, useSelectedTab } from '@/core/mainScreen/mainTabs';
import { getTheme } from '@/core/Theme';
import { useIsListening } from '@/forum/detail/listening';
import type { Navigator } from '@/platform/navigator/types';
import { MatchingBubble } from './components/MatchingBubble';
import { SlideUp } from './components/SlideUp';
import { MatchManager } from './MatchManager';
import WaitingScreen from './screens/WaitingScreen';
import { isBoostOfUse, isSeeking } from './state/line';
import { FastLineupStatus } from './state/MatchTabEnums';
import { minimizeWaitingView, useWaitingView } from './state/waitingView';

/** The search over other tabs: its full view, or a bubble that leads to it. */
export default function SearchLayer({ navigator }: { navigator: Navigator }) {
  const { usePart } = MatchManager.shareInstance();
  const seeks = usePart(isSeeking);
  // Joining hides the bubble only; the full view may stay up.
  const isJoining = usePart(({ phase }) => phase === 'joining');
  const isBoostOffered = usePart(
    (line) => line.fastLineupStatus === FastLineupStatus.Show && isBoostOfUse(line),
  );
  const isElsewhere = useSelectedTab() !== 'match';
  const isUp = useWaitingView();
  const isListening = useIsListening();
  // `SlideUp` is rendered even when it is down, and gets `isUp` to move by. The search is part of
  // that condition, so its end lowers the view even if the waiting view still counts as up.
  return (
    <>
      {seeks && !isJoining && isElsewhere && !isListening && (
        <MatchingBubble isBoostOffered={isBoostOffered} onPress={() => changeTab('match')} />
      )}
      <SlideUp isUp={seeks && isUp} ms={getTheme().motion.calm}>
        <WaitingScreen navigator={navigator} hide={() => minimizeWaitingView(navigator)} />
      </SlideUp>
    </>
  );
}
