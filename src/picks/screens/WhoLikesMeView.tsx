/*
 * Gives the grid of likers a page of its own, tracked as 'WhoLikesMeView', and calls useClock
 * itself, as TopPicks does for its page.
 */
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import type { Navigator } from '@/platform/navigator/types';
import { SceneContainer } from '@/ui/SceneContainer';
import { Likers } from '../components/Likers';
import { useClock } from '../state/clock';

export default function WhoLikesMeView({ navigator }: { navigator: Navigator }) {
  useScreenTracking('WhoLikesMeView');
  // The page below rests meanwhile.
  useClock();
  return (
    <SceneContainer>
      <Likers navigator={navigator} />
    </SceneContainer>
  );
}
