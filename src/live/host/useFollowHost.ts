import { FollowBtn } from '@/core/tracking/ButtonNames';
import { useButtonReport } from '../room/useButtonReport';
import { useRoom } from '../room/useRoom';

/** What every button that follows the host does. */
export function useFollowHost(): () => Promise<void> {
  const { hostInfo } = useRoom();
  const report = useButtonReport();
  return () => {
    report(FollowBtn.Follow);
    return hostInfo.followHost();
  };
}
