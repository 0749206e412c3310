import type { Id } from '@/core/session/state';
import { useUser } from '@/core/useUser';
import { useRoom } from '../../room/useRoom';

/** Whether a host's camera is shown instead of the portrait. */
export function useIsSeen(side: 'main' | 'other', id: Id): boolean {
  const { pk } = useRoom();
  const mayWatch = useUser()?.videoStreamingConfig?.enable_to_watch;
  const isSent = pk.videos.usePart((videos) => videos[side].includes(String(id)));
  return Boolean(mayWatch && isSent);
}
