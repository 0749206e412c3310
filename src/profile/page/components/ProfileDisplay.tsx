/*
 * Joins the profile's head, the member's posts and the dock into one scrolling page. usePosts
 * decides whether the viewer may read the posts and gives the list a loader that obeys this. The
 * head needs the list as well, to know whether a heading for posts is due. Sharing starts from a
 * button in the head, but its work and its messages are handled here, where the hint is drawn.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { sameId } from '@/core/sameId';
import { AppsFlyerManager } from '@/core/tracking/AppsFlyerManager';
import { EventTracker } from '@/core/tracking/EventTracker';
import { useUser } from '@/core/useUser';
import { ForumCard } from '@/forum/ForumCard';
import { ForumPurchaseHelper } from '@/forum/ForumPurchaseHelper';
import { PostSkeleton } from '@/forum/PostSkeleton';
import { usePostList } from '@/forum/usePostList';
import { Strings } from '@/i18n/Strings';
import type { RoomCall } from '@/models/RoomCall';
import { Alerts } from '@/ui/dialogs/Alerts';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { PagedListView } from '@/ui/PagedListView';
import { useTell } from '@/ui/useTell';
import type { PictureLock } from '../../pictures/PictureLock';
import { useShown } from '../state/ShownProfile';
import { wayIn } from '../state/waysIn';
import { Dock } from './Dock';
import { ProfileHead } from './ProfileHead';

const PAGE = 20;

/** The list is empty for viewers who may not read the posts. */
function usePosts() {
  const { userId = '', viewFrom } = useShown();
  const { forumConfig, membership } = useUser() ?? {};
  // Posts need the forum to be enabled for the viewer. A way in that loads 'postsForPremium' needs
  // premium on top; other ways in do not.
  const mayRead =
    Boolean(forumConfig?.enabled) &&
    (wayIn(viewFrom).loads !== 'postsForPremium' || Boolean(membership?.is_premium));
  // An object that stays the same over all renders. The loader reads the right from it at the time
  // of the call, so even a loader kept from an earlier render sees the current value.
  const [right] = useState({ mayRead });
  // Without the right a page is empty and no request is made. welcomes accepts a post when its
  // author is this member.
  const posts = usePostList(
    async (page) =>
      right.mayRead
        ? ApiClient.sharedInstance().fetchProfessionsArticles(userId, { ...page, use_cursor: true })
        : [],
    { limit: PAGE, welcomes: ({ user }) => sameId(user?.id, userId) },
  );
  // Loads again when the right changes while the profile is open, for example after the viewer
  // gets premium. The new value is stored before load, since the loader reads it there. The first
  // run ends early because both values are equal.
  useEffect(() => {
    if (right.mayRead === mayRead) return;
    right.mayRead = mayRead;
    void posts.load();
  }, [right, mayRead, posts]);
  return posts;
}

/** A member's profile as others see it, with their posts and the main actions. */
export function ProfileDisplay({ lock, chat }: { lock?: PictureLock; chat?: RoomCall }) {
  const { member, navigator, isVisible, buttonClickEvent } = useShown();
  const posts = usePosts();
  // The function form creates one helper on the first render and keeps it, so the press handlers
  // below stay those of the same object.
  const [helper] = useState(
    () => new ForumPurchaseHelper(navigator, { viewArticleFrom: 'profile' }),
  );
  const { tell, hint } = useTell();

  useEffect(() => EventTracker.trackEvent('profile_share_rendered'), []);
  async function share() {
    EventTracker.trackEvent('profile_share_pressed');
    const link = await AppsFlyerManager.sharedInstance().generateShareLink('profile', {
      userId: member.id,
    });
    // Without a link there is nothing to share, so an alert ends the attempt before the dialogs
    // are loaded.
    if (!link) return Alerts.alert(Strings.somethingWrong);
    (await catalog()).shareProfile(navigator, link, () => tell(Strings.copyLinkHint, 'icon_check'));
  }
  // The dock follows the list instead of being part of it, so it does not scroll away with the
  // posts.
  return (
    <>
      <PagedListView
        list={posts}
        headFirst
        head={
          <ProfileHead
            lock={lock}
            hasPosts={posts.use().rows.length > 0}
            tell={tell}
            share={share}
          />
        }
        skeleton={<PostSkeleton />}
        empty={<View />}
        draw={(post) => (
          <ForumCard
            post={post}
            navigator={navigator}
            pressRow={helper.purchaseForum}
            pressComment={helper.purchaseForumToComment}
            visible={isVisible}
            isOnProfile
            activeEvent={buttonClickEvent}
          />
        )}
      />
      <Dock chat={chat} />
      {hint}
    </>
  );
}
