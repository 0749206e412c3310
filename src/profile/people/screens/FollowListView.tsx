/*
 * Shows two lists of members on two pages, which can be changed by tab or by swipe. Both lists
 * come from `useFollowLists`, and their rows share one way of drawing and opening a member.
 * Recommended members can follow the first list, or stand in its place when it is empty.
 */
import { useState } from 'react';
import { isZHLanguage } from '@/core/session/languages';
import { FollowBtn } from '@/core/tracking/ButtonNames';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useUser } from '@/core/useUser';
import { PopularStreamers } from '@/discover/PopularStreamers';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import type { ScreenProps } from '@/platform/navigator/types';
import { EmptyState } from '@/ui/EmptyState';
import { MemberRow, MemberRowSkeleton } from '@/ui/members/MemberRow';
import { openProfile } from '@/ui/members/openProfile';
import { PagedListView } from '@/ui/PagedListView';
import { SceneContainer } from '@/ui/SceneContainer';
import { SwipePages } from '@/ui/SwipePages';
import { TabBar } from '@/ui/TabBar';
import { useFollowLists } from '../state/followLists';

/** The members followed by the member, and their followers. */
export default function FollowListView({ navigator }: ScreenProps<'views.FollowListView'>) {
  const { buttonClickEvent } = useScreenTracking('FollowListView');
  const { following, followers } = useFollowLists();
  // The tab bar and the pages both read and set this index, which keeps them together. 0 is the
  // followed members and 1 the followers, so tabs and pages must be listed in the same order.
  const [page, setPage] = useState(0);
  const hasPopular = useUser()?.enabledRecommendedStreamersOnSearchBar?.enabled && isZHLanguage();

  // The rows of both lists and the recommended members open through here, so they are tracked
  // alike and arrive with the same `viewFrom`, which has no special locks or offers.
  function open(member: User) {
    buttonClickEvent(FollowBtn.UserDetail);
    openProfile(member, navigator, { viewFrom: 'follow' });
  }
  const draw = (member: User) => <MemberRow member={member} onPress={() => open(member)} />;
  // It must be undefined when there is nothing to recommend: the `??` below falls back to the
  // empty state for null or undefined, but would let `false` through.
  const popular = hasPopular ? <PopularStreamers open={open} /> : undefined;

  return (
    <SceneContainer>
      <TabBar
        tabs={[
          { label: Strings.followListView_follow },
          { label: Strings.followListView_follower },
        ]}
        page={page}
        onChange={setPage}
      />
      <SwipePages
        page={page}
        onChange={setPage}
        pages={[
          <PagedListView
            key="following"
            list={following}
            draw={draw}
            skeleton={<MemberRowSkeleton />}
            end={popular}
            empty={
              popular ?? (
                <EmptyState
                  picture="img_match_cat"
                  title={Strings.followListView_noListTitle}
                  text={Strings.followListView_noListDesc}
                />
              )
            }
          />,
          <PagedListView
            key="followers"
            list={followers}
            draw={draw}
            skeleton={<MemberRowSkeleton />}
            empty={
              <EmptyState
                picture="img_match_cat"
                title={Strings.followListView_noFollowerListTitle}
              />
            }
          />,
        ]}
      />
    </SceneContainer>
  );
}
