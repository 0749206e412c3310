import type { PagedList } from '@/core/createPagedList';
import { useEvent } from '@/core/useEvent';
import type { User } from '@/models/User';

/** Keeps a list of members true, wherever the member follows or blocks somebody meanwhile. */
export function useMemberNews(list: PagedList<User>): void {
  useEvent('FollowChanged', ({ id, isFollowed }) => list.update(id, { followed: isFollowed }));
  useEvent('blockUserChanged', (id) => list.remove(id));
}
