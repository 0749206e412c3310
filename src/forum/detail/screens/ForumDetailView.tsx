/*
 * Shows one post with its comments in a paged list, with an input bar below them. One discussion
 * object, made on the first render, holds the post and the comment list, and the writing state,
 * the comment menus and the block event all work on it. A deleted post or a blocked author marks
 * the screen as over, and it then closes itself as soon as it is in view. When the service refuses
 * the post itself, the screen stays open and an empty state takes the place of the list.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type TextInput, View } from 'react-native';
import type { CommentJson } from '@/api/routes/forum';
import { EventBus } from '@/core/EventBus';
import { sameId } from '@/core/sameId';
import { session } from '@/core/session/state';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useScreenView } from '@/core/tracking/useScreenView';
import { useEvent } from '@/core/useEvent';
import { useIsInView } from '@/core/useIsInView';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { OPENING_MS } from '@/ui/dialogs/LightBoxBuilder';
import { EmptyState } from '@/ui/EmptyState';
import { LateOverlay } from '@/ui/LateOverlay';
import { openProfile } from '@/ui/members/openProfile';
import { PagedListView } from '@/ui/PagedListView';
import { SceneContainer } from '@/ui/SceneContainer';
import { PostInFull } from '../../components/PostInFull';
import { ForumPurchaseHelper } from '../../ForumPurchaseHelper';
import { authorOf } from '../../state/author';
import { useIsLeaving } from '../../state/openCardMenu';
import { CommentCell } from '../components/CommentCell';
import { CommentInputBar } from '../components/CommentInputBar';
import { ForumDetailNativeAd } from '../components/ForumDetailNativeAd';
import { actsOn, openCommentMenu } from '../state/commentMenu';
import { createDiscussion } from '../state/createDiscussion';
import { usePostMenu } from '../state/usePostMenu';
import { type Edited, useWriting } from '../state/useWriting';

/**
 * How long the screen stands, in milliseconds, before it asks the member to verify.
 */
const VERIFY_MS = 1000;

/** A post with all its comments, and the field for new ones. */
export default function ForumDetailView({
  navigator,
  post: opened,
  id = opened?.id,
  autoFocus,
  viewArticleFrom,
}: ScreenProps<'views.ForumDetailView'>) {
  const { buttonClickEvent } = useScreenTracking('ForumDetailView');
  useScreenView('ForumDetailView');
  // The initializer runs on the first render only, so the loaded comments survive later renders. A
  // new id in the props would not replace the discussion. The id is turned into a number here
  // because the PostDeleted handler below compares it strictly.
  const [discussion] = useState(() => createDiscussion(Number(id), opened));
  const { comments } = discussion;
  const post = discussion.usePost();
  const writing = useWriting(discussion, navigator);
  const [helper] = useState(() => new ForumPurchaseHelper(navigator));
  const field = useRef<TextInput>(null);
  usePostMenu(discussion, post, navigator);

  const isVisible = useIsInView(navigator);
  const isLeaving = useIsLeaving(discussion);
  const [isOver, setOver] = useState(false);
  useEvent('PostDeleted', (gone) => gone === discussion.id && setOver(true));
  // Blocking the author of the post ends the whole screen. Blocking anybody else only takes that
  // member's comments out of the loaded rows.
  useEvent('blockUserChanged', (blocked) => {
    if (sameId(blocked, post?.user?.id)) setOver(true);
    else comments.change((rows) => rows.filter(({ user }) => !sameId(user?.id, blocked)));
  });
  const isGone = discussion.isGone();
  // Closes only while in view, and not while it says that the post is gone.
  useEffect(() => {
    // A refused load sets the gone flag and also emits PostDeleted, so isOver becomes true in that
    // case too; without the isGone test the notice would close before anybody could read it. If
    // another screen lies on top, nothing happens until isVisible turns true and runs the effect
    // again.
    if (isOver && isVisible && !isGone) navigator.close();
  }, [isOver, isVisible, isGone, navigator]);
  // With no dependencies the cleanup runs once, when the screen is unmounted, and not when it is
  // merely covered by another one.
  useEffect(() => () => EventBus.emit('ActivityEnded', 'end_viewforumpost'), []);

  // An effect event reads the current navigator when the timer fires, so the navigator need not be
  // a dependency that would restart the wait.
  const askToVerify = useEffectEvent(async () =>
    (await catalog()).forumFacebookVerified(navigator),
  );
  useEffect(() => {
    // Only a screen opened for writing asks. A missing session user counts as not verified.
    if (!autoFocus || session.user?.forumPhoneVerified) return;
    const timer = setTimeout(() => void askToVerify(), VERIFY_MS);
    // Leaving within the second cancels the question, which would otherwise open over the next
    // screen.
    return () => clearTimeout(timer);
  }, [autoFocus]);

  // The input bar is drawn only once the post is known, so before that the ref is empty and this
  // does nothing.
  const focus = () => field.current?.focus();
  // The comment goes into the writing state first, so the field already belongs to the edit when
  // it gets the focus.
  function edit(comment: Edited) {
    writing.edit(comment);
    // The closing menu returns the focus first.
    setTimeout(focus, OPENING_MS);
  }
  function draw(comment: CommentJson) {
    // A present allows no acts, so its cell gets no menu handler at all instead of an empty menu.
    // The author of the post is passed along because he may delete comments of others under it.
    const acts = actsOn(comment, post?.user?.id);
    const { remove } = writing;
    return (
      <CommentCell
        comment={comment}
        goProfile={(author) => openProfile(author, navigator, { viewFrom: 'forum' })}
        openMenu={
          acts.length > 0
            ? () => openCommentMenu(comment, acts, { edit, remove }, navigator)
            : undefined
        }
        visible={isVisible}
        buttonClickEvent={buttonClickEvent}
      />
    );
  }

  // This return has to stay below all the hooks, since React needs the same hooks in the same
  // order on each render.
  if (isGone)
    return (
      <SceneContainer>
        <EmptyState
          picture="img_dialog_wait_too_long_sad"
          title={Strings.forumDetailView_noListTitle}
          text={Strings.forumDetailView_noListDesc}
        />
      </SceneContainer>
    );
  // The list is drawn from the start, while its head and the input bar wait for the post. A post
  // handed over by the previous screen therefore shows at once, and one opened by id alone appears
  // after the first load. The overlay covers everything while something is being written or the
  // discussion is being left.
  return (
    <SceneContainer>
      <PagedListView
        list={comments}
        draw={draw}
        head={
          post && (
            <>
              <PostInFull
                post={post}
                navigator={navigator}
                pressComment={focus}
                unlock={() => void helper.purchaseForumWithoutPush(post)}
                visible={isVisible}
                offersCall={viewArticleFrom !== 'profile'}
                activeEvent={buttonClickEvent}
              />
              <ForumDetailNativeAd />
            </>
          )
        }
        headFirst={post !== undefined}
        leadTo={writing.newest}
        empty={<View />}
      />
      {post && (
        <CommentInputBar
          writing={writing}
          field={field}
          autoFocus={autoFocus}
          author={authorOf(post)}
          navigator={navigator}
          buttonClickEvent={buttonClickEvent}
        />
      )}
      {(writing.isBusy || isLeaving) && <LateOverlay />}
    </SceneContainer>
  );
}
