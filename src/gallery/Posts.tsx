/*
 * Shows the sample posts either as cards in a list or in full, as the tab bar chooses. Both views
 * draw from the same `samplePosts`, and their press handlers do nothing. The session's user is
 * made sure of before the posts are drawn.
 */
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { session } from '@/core/session/state';
import { PostInFull } from '@/forum/components/PostInFull';
import { ForumCard } from '@/forum/ForumCard';
import { PostSkeleton } from '@/forum/PostSkeleton';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { TabBar } from '@/ui/TabBar';
import { samplePosts } from './samplePosts';

const nothing = () => {};

/** Posts as lists show them, and in full, in all their states. */
export default function Posts({ navigator }: { navigator: Navigator }) {
  // Only fills an empty session: a member signed in on another gallery page stays, with that
  // member's own settings.
  session.user ??= Object.assign(new User(), { enableVLevel: true, enableSensitiveContent: true });
  const [page, setPage] = useState(0);
  // The states that come with a post are spread last, so they win over the props before them. They
  // go to the card alone; the full view gets only the post.
  return (
    <>
      <TabBar
        tabs={[{ label: 'In a list' }, { label: 'In full', news: 12 }]}
        page={page}
        onChange={setPage}
      />
      <ScrollView>
        {samplePosts().map(({ post, ...states }) =>
          page === 0 ? (
            <ForumCard
              key={post.id}
              post={post}
              navigator={navigator}
              pressRow={nothing}
              fastComment={nothing}
              {...states}
            />
          ) : (
            <PostInFull
              key={post.id}
              post={post}
              navigator={navigator}
              pressComment={nothing}
              activeEvent={nothing}
            />
          ),
        )}
        {page === 0 && <PostSkeleton />}
      </ScrollView>
    </>
  );
}
