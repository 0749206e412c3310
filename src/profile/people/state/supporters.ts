/*
 * Builds the paged list of a member's supporters, using up the opener's copy before asking the
 * service.
 */
import { ApiClient } from '@/api/ApiClient';
import type { RankedMember } from '@/api/replies';
import { createPagedList } from '@/core/createPagedList';
import type { PeopleScreens } from '../screens';

/** The ranking, on a single page. It begins with the opener's, and updates it. */
export function supportersOf({
  user,
  knightRank,
  updateKnightRankList,
}: PeopleScreens['views.KnightRankListView']) {
  // An empty list counts as absent, so the service is asked.
  let known = knightRank?.length ? knightRank : undefined;

  async function load(): Promise<RankedMember[]> {
    const { users = [] } = await ApiClient.sharedInstance().fetchDonatorsRanking(user.id ?? '');
    updateKnightRankList(users);
    return users;
  }
  return createPagedList<RankedMember>({
    async fetch({ offset }) {
      // The first answer holds the whole ranking, so later pages add nothing.
      if (offset > 0) return [];
      const supporters = known ?? (await load());
      // Used once: the next fetch from offset 0 loads anew and updates the opener.
      known = undefined;
      return supporters;
    },
    keyOf: ({ id }) => id,
  });
}
