import type { PagedList } from '@/core/createPagedList';
import { useEvent } from '@/core/useEvent';
import type { User } from '@/models/User';

/** Whoever is blocked leaves the list at once. */
export const useWithoutBlocked = (list: PagedList<User>): void =>
  useEvent('blockUserChanged', (id) => list.remove(id));
