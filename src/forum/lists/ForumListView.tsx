/*
 * Draws the forum's three tabs under a common bar and holds the state that they share. Tab
 * presses, swipes, the link to the trending posts and a newly published post all go through
 * `turn`, so that the remembered tab, the click event and the page stay in step. Feeds and rows
 * get their callbacks from `ForumPageProvider` instead of props. A press on a post passes through
 * `ForumUpdateStore` to the purchase helper, while a press on its comment bar opens one
 * `QuickCommentBar` over the pages.
 */
import { useEffect, useState } from 'react';
import { changeUser } from '@/core/session/member';
import { session } from '@/core/session/state';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useScreenView } from '@/core/tracking/useScreenView';
import { useIsInView } from '@/core/useIsInView';
import { useScreenEvent } from '@/core/useScreenEvent';
import { Strings } from '@/i18n/Strings';
import type { ArticleJson } from '@/models/ArticleJson';
import type { Navigator } from '@/platform/navigator/types';
import { SceneContainer } from '@/ui/SceneContainer';
import { SwipePages } from '@/ui/SwipePages';
import { TabBar } from '@/ui/TabBar';
import { ForumPurchaseHelper } from '../ForumPurchaseHelper';
import { ForumUpdateStore } from '../state/ForumUpdateStore';
import { ForumNavbar } from './components/ForumNavbar';
import { PostFeed } from './components/PostFeed';
import { QuickCommentBar } from './components/QuickCommentBar';
import { ForumPageProvider } from './state/ForumPage';
import { forumTabs } from './state/forumLists';

/**
 * Positions in `labels`, `reported` and `forumTabs`, which are all read by the same page number.
 * Reordering one means reordering the others and these two constants.
 */
const LATEST = 0;
const TRENDING = 1;
const labels = ['hashtagListView_new', 'hashtagListView_hot', 'hashtagListView_follow'] as const;
const reported = ['NewList', 'HotList', 'FollowList'] as const;

interface ForumListViewProps {
  navigator: Navigator;
  /** It lies above another screen. */
  isPushed?: boolean;
}

/** The forum: the newest posts, trending ones, and those of the members one follows. */
export default function ForumListView({ navigator, isPushed }: ForumListViewProps) {
  const { buttonClickEvent, bannerEvent } = useScreenTracking('ForumListView');
  useScreenView('ForumListView');
  // The last tab is remembered while the app runs.
  const [page, setPage] = useState(session.user?.forumDataIndex ?? TRENDING);
  const isVisible = useIsInView(navigator);
  const [commented, setCommented] = useState<ArticleJson>();
  // Made in the initializer, so one helper serves all renders of this screen.
  const [helper] = useState(() => new ForumPurchaseHelper(navigator));
  // As a root screen it leaves the back press alone; only a pushed one pops itself.
  useScreenEvent(navigator, ({ type }) => {
    if (type === 'backPress' && isPushed) navigator.pop();
  });

  /** The key of the post that the member has just written. */
  const [written, setWritten] = useState<string>();
  // Cleared on leaving, so that the list does not scroll there again.
  useEffect(() => () => setWritten(undefined), []);

  // Writing `forumDataIndex` to the user is what lets the next mount start on this tab. Turning to
  // 2, for example, stores 2 and reports 'FollowList'; without a stored number the screen starts
  // on 1.
  function turn(next: number) {
    setWritten(undefined);
    changeUser({ forumDataIndex: next });
    buttonClickEvent(reported[next] ?? '');
    setPage(next);
  }
  function showOwn({ id }: ArticleJson) {
    // Must come before `setWritten`, because `turn` clears the key. For a post with id 42 the last
    // update wins, and the feed gets '42'.
    turn(LATEST);
    setWritten(String(id));
  }
  function open(post: ArticleJson) {
    // Takes the store's version of the post, as the row may hold an older one, and splits off
    // `tempComment`. The store gets the stripped copy before the post is opened.
    const { tempComment, ...now } = ForumUpdateStore.newest(post);
    // The post's page lists the comment itself.
    if (tempComment) ForumUpdateStore.addUpdateForum(now);
    void helper.purchaseForum(now);
  }
  function comment(post: ArticleJson) {
    buttonClickEvent('ClickCommentBar');
    setCommented(post);
  }

  const shared = {
    navigator,
    isVisible,
    written,
    buttonClickEvent,
    bannerEvent,
    open,
    comment,
    // Lets an empty feed send the member to the trending tab without knowing its number.
    showTrending: () => turn(TRENDING),
  };
  return (
    <SceneContainer>
      <ForumNavbar navigator={navigator} isPushed={isPushed} onPublished={showOwn} />
      <TabBar
        tabs={labels.map((label) => ({ label: Strings[label] }))}
        page={page}
        onChange={turn}
      />
      <ForumPageProvider value={shared}>
        <SwipePages
          page={page}
          onChange={turn}
          pages={forumTabs.map((tab) => <PostFeed key={tab} tab={tab} />)}
        />
        {commented && (
          <QuickCommentBar
            post={commented}
            // One that closes late must not close that of another post.
            close={() => setCommented((now) => (now?.id === commented.id ? undefined : now))}
          />
        )}
      </ForumPageProvider>
    </SceneContainer>
  );
}
