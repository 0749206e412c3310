import { FollowBtn } from '@/core/tracking/ButtonNames';
import { useButtonReport } from '../room/useButtonReport';
import { useRoom } from '../room/useRoom';

/** The action of all buttons that follow the host. */
export function useFollowHost(): () => Promise<void> {
  const { hostInfo } = useRoom();
  const report = useButtonReport();
  return () => {
    report(FollowBtn.Follow);
    return hostInfo.followHost();
  };
}
