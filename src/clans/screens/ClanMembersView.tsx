/*
 * Lists the members of the signed-in user's clan and offers removal on the rows of others, not on
 * the user's own. One paged list, made at the first render, feeds `PagedListView`. A row's choice
 * calls `remove`, and only when the service agrees does the row go and the hint appear.
 */
import { useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import { createPagedList } from '@/core/createPagedList';
import { equalMe } from '@/core/session/member';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import type { Clan } from '@/models/Clan';
import type { ScreenProps } from '@/platform/navigator/types';
import { EmptyState } from '@/ui/EmptyState';
import { MemberRowSkeleton } from '@/ui/members/MemberRow';
import { PagedListView } from '@/ui/PagedListView';
import { SceneContainer } from '@/ui/SceneContainer';
import { useTell } from '@/ui/useTell';
import { SettledMember } from '../components/SettledMember';
import { removeMember } from '../state/lead';

const ownMembers = () =>
  createPagedList<Clan>({
    async fetch() {
      // Read at each fetch and not when the list is made, so a fetch uses the clan of that moment.
      const group_id = session.user?.groupConfig?.group_id ?? '';
      return { rows: await ApiClient.sharedInstance().fetchClanMembers({ group_id }) };
    },
    keyOf: ({ id }) => id,
  });

/** Lets the leader remove members. */
export default function ClanMembersView({ navigator }: ScreenProps<'views.ClanMembersView'>) {
  // Passes the function itself, so that `useState` calls it once. `remove` has to change the same
  // list that is drawn.
  const [list] = useState(ownMembers);
  const { tell, hint } = useTell();
  async function remove(member: Clan) {
    if (!(await removeMember(member.id ?? 0))) return false;
    // Drops the row here, without fetching the members again.
    list.remove(member.id);
    tell(Strings.clanViewRemovedMember);
    return true;
  }
  return (
    <SceneContainer>
      <PagedListView
        list={list}
        draw={(member) => (
          <SettledMember
            member={member}
            navigator={navigator}
            tell={tell}
            choices={
              equalMe(member)
                ? []
                : [
                    {
                      text: Strings.clanViewRemoveMember,
                      tone: 'danger',
                      deed: () => remove(member),
                    },
                  ]
            }
          />
        )}
        skeleton={<MemberRowSkeleton />}
        rowHeight={64}
        empty={<EmptyState picture="img_match_cat" title={Strings.angelRadioView_emptyNow} />}
      />
      {hint}
    </SceneContainer>
  );
}
