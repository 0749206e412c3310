import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { VoiceCell } from '@/media/VoiceCell';
import type { ArticleJson } from '@/models/ArticleJson';
import type { Navigator } from '@/platform/navigator/types';
import { isIOS } from '@/platform/os';
import { FollowButton } from '@/ui/FollowButton';
import { Icon } from '@/ui/Icon';
import { ActionButton, GREY } from './components/ActionButton';
import { Catnip } from './components/Catnip';
import { LikeButton } from './components/LikeButton';
import { MoreButton } from './components/MoreButton';
import { PostBeginning } from './components/PostBeginning';
import { PostHead } from './components/PostHead';
import { PostPicture } from './components/PostPicture';
import { PostTags } from './components/PostTags';
import { PressableCard } from './components/PressableCard';
import { QuickComment } from './components/QuickComment';
import { authorOf, spansOf } from './state/author';
import { confirmAge } from './state/confirmAge';
import { ForumUpdateStore } from './state/ForumUpdateStore';
import { isSensitive } from './state/isSensitive';
import { openCardMenu, useIsLeaving } from './state/openCardMenu';

const nothing = () => {};

interface ForumCardProps {
  post: ArticleJson;
  navigator: Navigator;
  /** Opens the post: `purchaseForum` of the screen's `ForumPurchaseHelper`. */
  pressRow: (post: ArticleJson) => void;
  /** Opens it to write a comment, `pressRow` by default. */
  pressComment?: (post: ArticleJson) => void;
  /** Whether the screen is in view; a voice falls silent when it is not. */
  visible?: boolean;
  /** The list stands on the author's own profile, which shows their badges. */
  isOnProfile?: boolean;
  /** The author is recommended: the member may follow them here. */
  showFollowButton?: boolean;
  hasFollowed?: boolean;
  /** Lets the member write a comment from the list, where the phone has room for it. */
  fastComment?: (post: ArticleJson) => void;
  /** Reports a pressed button by its name. */
  activeEvent?: (name: string) => void;
}

/**
 * A post in a list. It shows everything the member has done to it anywhere in the app, and handles its own buttons; a
 * list only says how posts are opened.
 */
export function ForumCard({
  post: listed,
  navigator,
  pressRow,
  pressComment = pressRow,
  visible,
  isOnProfile = false,
  showFollowButton,
  hasFollowed,
  fastComment,
  activeEvent = nothing,
}: ForumCardProps) {
  const post = ForumUpdateStore.usePost(listed);
  const author = useMemo(() => authorOf(post), [post]);
  const spans = useMemo(() => spansOf(post), [post]);
  const isLeaving = useIsLeaving(post);
  function open(by: typeof pressRow) {
    const show = () => by(post);
    if (isSensitive(post)) void confirmAge(navigator, show);
    else show();
  }
  function press() {
    activeEvent('ForumCardDetail');
    open(pressRow);
  }
  function showMenu() {
    openCardMenu(post, navigator);
    activeEvent('ForumCardMore');
  }
  const shared = { post, navigator, activeEvent };
  return (
    <PressableCard onPress={press} style={[styles.card, isLeaving && styles.leaving]}>
      <PostHead {...shared} author={author} hasBadge={!isOnProfile}>
        {showFollowButton ? (
          <FollowButton
            member={{ id: author.id, followed: hasFollowed }}
            onChange={(isFollowed) =>
              activeEvent(isFollowed ? 'ForumCardViewFollow' : 'ForumCardViewUnFollow')
            }
          />
        ) : (
          <MoreButton onPress={showMenu} />
        )}
      </PostHead>
      <View style={styles.content}>
        {spans.length > 0 && (
          <View style={styles.text}>
            <PostBeginning key={post.title} spans={spans} />
          </View>
        )}
        <PostPicture post={post} />
      </View>
      {post.voice && (
        <VoiceCell
          value={post.voice}
          visible={visible}
          track={() => activeEvent(`ForumCardAudio_${post.id}`)}
        />
      )}
      <PostTags {...shared} />
      <View style={styles.actions}>
        <LikeButton post={post} activeEvent={activeEvent} />
        <ActionButton
          icon={<Icon name="icon_comment" size={20} color={GREY} />}
          count={String(post.comments_count ?? 0)}
          label={Strings.comment}
          onPress={() => open(pressComment)}
        />
        <Catnip value={post.catnip} />
      </View>
      {isIOS && fastComment && !post.locked && (
        <QuickComment sent={post.tempComment} onPress={() => fastComment(post)} />
      )}
    </PressableCard>
  );
}

const { space, surface } = getTheme();
const styles = StyleSheet.create({
  card: {
    gap: space.s,
    paddingHorizontal: space.l,
    paddingTop: space.m,
    borderBottomWidth: 1,
    borderBottomColor: surface.line,
  },
  leaving: { opacity: 0.3, pointerEvents: 'none' },
  content: { flexDirection: 'row', gap: space.m },
  text: { flex: 1 },
  actions: { flexDirection: 'row', alignItems: 'center' },
});
