/*
 * Connects one tab's list to the paged view that draws it and chooses what stands above it or in
 * place of missing posts. The rows go to `ListedRow`, and the lists themselves come from
 * `forumLists`, outside the components. The empty states lead on: to the language filter, or from
 * the followed tab to trending posts and popular streamers.
 */
import type { ReactElement } from 'react';
import { ScrollView } from 'react-native';
import { isZHLanguage } from '@/core/session/languages';
import { useUser } from '@/core/useUser';
import { PopularStreamers } from '@/discover/PopularStreamers';
import { Strings } from '@/i18n/Strings';
import { EmptyState } from '@/ui/EmptyState';
import { openProfile } from '@/ui/members/openProfile';
import { PagedListView } from '@/ui/PagedListView';
import { PostSkeleton } from '../../PostSkeleton';
import { useForumPage } from '../state/ForumPage';
import { type ForumTab, forumLists } from '../state/forumLists';
import { openFilter } from '../state/openFilter';
import { ListedRow } from './ListedRow';
import { TrendingHead } from './TrendingHead';

/** For members who follow nobody with posts: leads to others. */
function NothingFollowed() {
  const { navigator, showTrending } = useForumPage();
  // Needs both the user's setting and a Chinese app language; a missing user or setting counts as
  // no.
  const hasPopular = useUser()?.enabledRecommendedStreamersOnSearchBar?.enabled && isZHLanguage();
  const words = (
    <EmptyState
      picture="img_match_cat"
      title={Strings.forumListView_followEmptyTitle}
      text={Strings.forumListView_followEmpty}
      action={{ text: Strings.hashtagListView_hot, onPress: showTrending }}
    />
  );
  // The scroll view is used only with the streamers below, which may need more room than the
  // screen has.
  if (!hasPopular) return words;
  return (
    <ScrollView>
      {words}
      <PopularStreamers open={(member) => openProfile(member, navigator, { viewFrom: 'forum' })} />
    </ScrollView>
  );
}

/** No posts in this language: offers another one. */
function NoPosts() {
  // The filter needs the navigator, which comes from the context since this element is created
  // without props.
  const { navigator } = useForumPage();
  return (
    <EmptyState
      picture="img_match_cat"
      title={Strings.forumListEmpty}
      action={{ text: Strings.choiceLanguage, onPress: () => openFilter(navigator) }}
    />
  );
}

/**
 * The elements are created once when the module loads, but their hooks run only when a feed
 * renders them, inside the page's provider. As a `Record` over `ForumTab` it must have an entry
 * for each tab.
 */
const looks: Record<ForumTab, { empty: ReactElement; head?: ReactElement }> = {
  new: { empty: <NoPosts /> },
  hot: { empty: <NoPosts />, head: <TrendingHead /> },
  follow: { empty: <NothingFollowed /> },
};

/** The posts of one tab. */
export function PostFeed({ tab }: { tab: ForumTab }) {
  // The key of the member's new post. Only the 'new' feed uses it as `leadTo`, matching the tab to
  // which the forum turns after publishing; the others get undefined and stay where they are.
  const { written } = useForumPage();
  return (
    <PagedListView
      list={forumLists[tab]}
      draw={(row) => <ListedRow row={row} />}
      skeleton={<PostSkeleton />}
      rowHeight={180}
      leadTo={tab === 'new' ? written : undefined}
      {...looks[tab]}
    />
  );
}
