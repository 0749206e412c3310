import { ApiClient } from '@/api/ApiClient';
import { rejectAfter } from '@/api/rejectAfter';
import { createPagedList } from '@/core/createPagedList';
import { type Id, session } from '@/core/session/state';
import type { User } from '@/models/User';
import { FirebaseManager } from '@/realtime/FirebaseManager';
import { membersOf } from '@/realtime/room/memberList';

/** A member who may write again stays in the list, so that a mistake can be undone. */
export interface Barred {
  member: User;
  isBarred: boolean;
}

const PATIENCE_SECONDS = 10;

const readIds = () =>
  rejectAfter(
    PATIENCE_SECONDS,
    FirebaseManager.sharedInstance().fetchAngelCurrentCommentBlacklist(session.user?.id ?? ''),
  );

/** The members barred from the member's live rooms. The database has the ids, the service the profiles. */
export function barredMembers() {
  let ids: readonly Id[] = [];
  return createPagedList<Barred>({
    async fetch({ limit, cursor }) {
      if (!cursor) ids = membersOf(await readIds());
      const start = Number(cursor ?? 0);
      const end = start + limit;
      const user_ids = ids.slice(start, end);
      const ask = () => ApiClient.sharedInstance().muteUsers({ user_ids });
      const members = user_ids.length > 0 ? await ask() : [];
      return {
        rows: (members ?? []).map((member) => ({ member, isBarred: true })),
        cursor: end < ids.length ? String(end) : null,
      };
    },
    keyOf: ({ member }) => member.id,
  });
}
