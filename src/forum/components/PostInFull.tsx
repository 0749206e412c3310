import { useMemo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { quietly } from '@/core/quietly';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { VoiceCell } from '@/media/VoiceCell';
import type { ArticleJson } from '@/models/ArticleJson';
import { openUrl } from '@/platform/links';
import type { Navigator } from '@/platform/navigator/types';
import { Icon } from '@/ui/Icon';
import { textStyles } from '@/ui/textStyles';
import { Words } from '@/ui/Words';
import { authorOf, spansOf } from '../state/author';
import { ForumUpdateStore } from '../state/ForumUpdateStore';
import { ActionButton, GREY } from './ActionButton';
import { CallAuthor } from './CallAuthor';
import { LikeButton } from './LikeButton';
import { LinkPreview } from './LinkPreview';
import { PostHead } from './PostHead';
import { PostPicture } from './PostPicture';
import { PostReception } from './PostReception';
import { PostTags } from './PostTags';

interface PostInFullProps {
  post: ArticleJson;
  navigator: Navigator;
  /** Begins a comment. */
  pressComment: () => void;
  /** Lets the member buy the picture. */
  unlock?: () => void;
  visible?: boolean;
  /** The author can be called from here. */
  offersCall?: boolean;
  activeEvent: (name: string) => void;
}

/** A post at the head of its own page, with its whole text, its likes and its comments. */
export function PostInFull({
  post: opened,
  navigator,
  pressComment,
  unlock,
  visible,
  offersCall = true,
  activeEvent,
}: PostInFullProps) {
  const post = ForumUpdateStore.usePost(opened);
  const author = useMemo(() => authorOf(post), [post]);
  const spans = useMemo(() => spansOf(post), [post]);
  const shared = { post, navigator, activeEvent };
  return (
    <View style={styles.post}>
      <PostHead {...shared} author={author} hasBadge />
      {spans.length > 0 && (
        <Text selectable style={textStyles.body}>
          <Words spans={spans} onLink={(link) => quietly(() => openUrl(link))} />
        </Text>
      )}
      <PostPicture post={post} isLarge unlock={unlock} />
      {post.article_links?.map((link) => (
        <LinkPreview key={link.link} {...link} />
      ))}
      {post.voice && (
        <VoiceCell
          value={post.voice}
          visible={visible}
          track={() => activeEvent(`ForumCardAudio_${post.id}`)}
        />
      )}
      <PostTags {...shared} wraps />
      <PostReception post={post} navigator={navigator} />
      <View style={styles.actions}>
        <LikeButton post={post} beside="word" activeEvent={activeEvent} />
        <ActionButton
          icon={<Icon name="icon_comment" size={20} color={GREY} />}
          label={Strings.comment}
          onPress={() => {
            pressComment();
            activeEvent('ForumCardComment');
          }}
        />
        {offersCall && (
          <CallAuthor author={author} navigator={navigator} activeEvent={activeEvent} />
        )}
      </View>
    </View>
  );
}

const { space, surface } = getTheme();
const styles = StyleSheet.create({
  post: { gap: space.m, paddingHorizontal: space.l, paddingTop: space.m },
  actions: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: surface.line,
  },
});
