/*
 * Chooses one of three lists by the `type` that the screen was opened with, and records the visit
 * under one name for all three. Only `ShareStreaming` carries a `roomHistoryId`, which is readable
 * below because the check of `type` comes first.
 */
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import type { ScreenProps } from '@/platform/navigator/types';
import { SceneContainer } from '@/ui/SceneContainer';
import { StreamerList } from '../../components/StreamerList';
import { HostList } from '../components/HostList';
import { RoomList } from '../components/RoomList';

/** A list on a screen of its own. */
export default function ListView(props: ScreenProps<'views.ListView'>) {
  useScreenTracking('ListView');
  const { navigator } = props;
  return (
    <SceneContainer>
      {props.type === 'StreamerRecommend' && <StreamerList navigator={navigator} />}
      {props.type === 'MostPopular' && <HostList navigator={navigator} />}
      {props.type === 'ShareStreaming' && <RoomList roomHistoryId={props.roomHistoryId} />}
    </SceneContainer>
  );
}
