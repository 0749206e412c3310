import { useState } from 'react';
import type { PagedList } from '@/core/createPagedList';
import { sameId } from '@/core/sameId';
import type { Id } from '@/core/session/state';
import { useEvent } from '@/core/useEvent';

/** Removes blocked members from the list at once. `memberIn` returns a row's member, if that is not its key. */
export const useWithoutBlocked = <T>(
  list: PagedList<T>,
  memberIn: (row: T) => Id | undefined = list.keyOf,
): void =>
  useEvent('blockUserChanged', (id) =>
    list.change((rows) => rows.filter((row) => !sameId(memberIn(row), id))),
  );

/** The members without those who are blocked, for a list that was loaded all at once. */
export function useUnblocked<M extends { id?: Id }>(members: readonly M[]): readonly M[] {
  const [blocked, setBlocked] = useState<readonly Id[]>([]);
  useEvent('blockUserChanged', (id) => setBlocked((all) => [...all, id]));
  return members.filter(({ id }) => !blocked.some((one) => sameId(one, id)));
}
