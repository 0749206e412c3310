/*
 * Lists the members who are barred from commenting in live rooms, each with a button that bars or
 * readmits them. A press on a row opens the reduced profile instead. Changes go through
 * `letComment`, which gets a callback that marks the row in the list. A readmitted member is
 * marked, not removed, so the same button can bar them again.
 */
import { useState } from 'react';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import type { ScreenProps } from '@/platform/navigator/types';
import { EmptyState } from '@/ui/EmptyState';
import { MemberRowSkeleton } from '@/ui/members/MemberRow';
import { PagedListView } from '@/ui/PagedListView';
import { SceneContainer } from '@/ui/SceneContainer';
import { BarredMember } from '../components/BarredMember';
import { barredMembers } from '../state/barredMembers';
import { letComment } from '../state/unblock';

export default function LiveStreamCommentBlockList({
  navigator,
  roomId,
}: ScreenProps<'views.LiveStreamCommentBlockList'>) {
  useScreenTracking('LiveStreamCommentBlockList');
  // The function is passed uncalled, so the list is made once per opened screen and not on each
  // render.
  const [list] = useState(barredMembers);

  // `letComment` takes the opposite flag: barring a member has `isBarred` true and passes `false`.
  // The promise must be returned, since the row's button relies on its rejection to learn of a
  // failure.
  const setBarred = ({ id }: User, isBarred: boolean) =>
    letComment(id ?? '', !isBarred, () => list.update(id, { isBarred }), roomId);
  // With this `viewFrom` the profile has neither the premium lock nor the unblock button.
  const open = (member: User) =>
    navigator.push({
      screen: 'views.BlockProfile',
      title: member.name,
      passProps: { item: member, viewFrom: 'LiveStreamCommentBlockList' },
    });
  return (
    <SceneContainer>
      <PagedListView
        list={list}
        draw={(row) => (
          <BarredMember
            row={row}
            setBarred={(isBarred) => setBarred(row.member, isBarred)}
            open={() => open(row.member)}
          />
        )}
        skeleton={<MemberRowSkeleton />}
        empty={
          <EmptyState
            picture="img_match_cat"
            title={Strings.liveStreamBlockListView_noListTitle}
            text={Strings.liveStreamBlockListView_noListDesc}
          />
        }
      />
    </SceneContainer>
  );
}
