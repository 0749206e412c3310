/*
 * Lists the members who like a post, page by page, each with a follow button where the service has
 * said whether the member is followed. Each raw entry becomes a user model plus a flag, because
 * the model alone no longer tells whether that field was sent. The list is made once per screen
 * and is also handed to the hook that deals with blocked members.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { createPagedList } from '@/core/createPagedList';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { ModelMapper } from '@/models/ModelMapper';
import { User } from '@/models/User';
import type { ScreenProps } from '@/platform/navigator/types';
import { FollowButton } from '@/ui/FollowButton';
import { MemberRow, MemberRowSkeleton } from '@/ui/members/MemberRow';
import { openProfile } from '@/ui/members/openProfile';
import { useWithoutBlocked } from '@/ui/members/useWithoutBlocked';
import { PagedListView } from '@/ui/PagedListView';
import { SceneContainer } from '@/ui/SceneContainer';

interface Liker {
  member: User;
  /** Whether the service sent `following`, which the follow button needs. */
  canFollow: boolean;
}

/**
 * Makes a new list on each call, so a caller has to keep the result to keep its pages.
 */
const likersOf = (post: number) =>
  createPagedList<Liker>({
    // The test asks whether the key exists and not for its value: an entry with following set to
    // false still gets a button, and one without the key gets none. An entry that can't be mapped
    // becomes an empty user, so that the row always has a member to draw.
    fetch: async (page) =>
      (await ApiClient.sharedInstance().fetchArticlesLikesList(post, page)).map((liker) => ({
        member: ModelMapper(liker, User) ?? new User(),
        canFollow: 'following' in liker,
      })),
    keyOf: ({ member }) => member.id,
  });

export default function LikesListView({ navigator, item }: ScreenProps<'views.LikesListView'>) {
  const { buttonClickEvent } = useScreenTracking('LikesListView');
  // Made in the state initializer, because a list made on each render would start again from its
  // first page.
  const [list] = useState(() => likersOf(item.id));
  useWithoutBlocked(list);
  return (
    <SceneContainer>
      <PagedListView
        list={list}
        draw={({ member, canFollow }) => (
          <MemberRow
            member={member}
            onPress={() => openProfile(member, navigator, { viewFrom: 'likesList' })}
            action={
              canFollow && (
                <FollowButton
                  member={member}
                  onChange={(isFollowed) =>
                    buttonClickEvent(isFollowed ? 'LikesListFollow' : 'LikesListUnfollow')
                  }
                  style={styles.follow}
                />
              )
            }
          />
        )}
        skeleton={<MemberRowSkeleton />}
        empty={<View />}
      />
    </SceneContainer>
  );
}

const styles = StyleSheet.create({ follow: { marginEnd: getTheme().space.l } });
