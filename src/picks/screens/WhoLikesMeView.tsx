import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import type { Navigator } from '@/platform/navigator/types';
import { SceneContainer } from '@/ui/SceneContainer';
import { Likers } from '../components/Likers';

export default function WhoLikesMeView({ navigator }: { navigator: Navigator }) {
  useScreenTracking('WhoLikesMeView');
  return (
    <SceneContainer>
      <Likers navigator={navigator} />
    </SceneContainer>
  );
}
