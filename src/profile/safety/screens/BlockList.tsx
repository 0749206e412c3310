/*
 * Lists the members that the user has blocked, loaded page by page. A press opens the reduced
 * profile, where the unblocking takes place. The two screens share no state: the `UserUnblocked`
 * event takes the row out of this list.
 */
import { useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import { createPagedList } from '@/core/createPagedList';
import { BlockListBtn } from '@/core/tracking/ButtonNames';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useEvent } from '@/core/useEvent';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import type { ScreenProps } from '@/platform/navigator/types';
import { EmptyState } from '@/ui/EmptyState';
import { MemberRow, MemberRowSkeleton } from '@/ui/members/MemberRow';
import { PagedListView } from '@/ui/PagedListView';
import { SceneContainer } from '@/ui/SceneContainer';

/**
 * Makes a new list for each opened screen, so nothing is carried over from an earlier visit.
 */
const blockedMembers = () =>
  createPagedList<User>({
    fetch: (page) => ApiClient.sharedInstance().blockList(page),
    // `remove` gets the id from the event, so the key has to be the member's id.
    keyOf: ({ id }) => id,
    limit: 25,
  });

export default function BlockList({ navigator }: ScreenProps<'views.BlockList'>) {
  const { buttonClickEvent } = useScreenTracking('BlockList');
  // Passes the function itself, not its result: React calls it once, and the list survives later
  // renders.
  const [list] = useState(blockedMembers);
  useEvent('UserUnblocked', list.remove);

  // `viewFrom: 'block'` is what gives the profile its unblock menu and its premium lock.
  function open(member: User) {
    buttonClickEvent(BlockListBtn.UserDetail);
    navigator.push({
      screen: 'views.BlockProfile',
      title: member.name,
      passProps: { item: member, viewFrom: 'block' },
    });
  }
  return (
    <SceneContainer>
      <PagedListView
        list={list}
        draw={(member) => <MemberRow member={member} onPress={() => open(member)} />}
        skeleton={<MemberRowSkeleton />}
        empty={
          <EmptyState
            picture="img_match_cat"
            title={Strings.blockListView_noListTitle}
            text={Strings.blockListView_noListDesc}
          />
        }
      />
    </SceneContainer>
  );
}
