/*
 * Draws a strip that leads to a member's latest post, in one of two forms set by the viewer's
 * starForumHintType: a preview or a bare hint. LatestPost first decides whether anything may show
 * and in which form, then Preview picks the content from the post's picture, voice or title. A tap
 * is reported to the list's tracking, then opens the post, or the offer to unmask if the member is
 * masked. Without a viewer record there is no form, so nothing is drawn.
 */
import { Image, StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { secondFormatter } from '@/core/time/clockTexts';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { VoiceBars } from '@/media/VoiceBars';
import type { User } from '@/models/User';
import { Icon } from '@/ui/Icon';
import { Spoken } from '@/ui/Spoken';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { offerUnmasking } from '../state/paywalls';
import { useListed } from './Listed';

type Post = NonNullable<User['article']>;

const SENSITIVE = 1;
const isSensitive = ({ category }: Post) => category === SENSITIVE;

/** The member's latest post, or only that there is one. */
export function LatestPost({ member, isMasked }: { member: User; isMasked: boolean }) {
  const { starForumHintType: form, enableSensitiveContent } = useUser() ?? {};
  const { contentType, navigator, buttonClickEvent } = useListed();
  const { article: post } = member;
  if (!post || post.locked) return null;
  // A sensitive post gets the preview if enableSensitiveContent is set. With form 'detail',
  // category 1 and the setting off, this is false, and the next test returns null because the form
  // is not 'hint'.
  const isDetailed = form === 'detail' && (!isSensitive(post) || enableSensitiveContent);
  // The hint form leaves out sensitive posts, whatever enableSensitiveContent says.
  if (!isDetailed && (form !== 'hint' || isSensitive(post))) return null;

  function open() {
    // The form ends the event name, so taps on hints and on previews are counted apart.
    buttonClickEvent(`StarlistCellGoForumDetailView_${form}`);
    if (isMasked) offerUnmasking('post', contentType, navigator);
    else
      navigator.push({
        screen: 'views.ForumDetailView',
        title: Strings.forumDetailView_feed,
        passProps: { id: post?.id },
      });
  }
  return (
    <Tappable onPress={open} style={styles.post}>
      {isDetailed ? (
        <>
          <Spoken>{Strings.starlistView_cellArticleDetail}</Spoken>
          <Preview post={post} />
        </>
      ) : (
        <>
          <Icon name="icon_activity" size={16} color={text.normal} />
          <Text style={textStyles.small}>{Strings.starlistView_cellArticleHint}</Text>
        </>
      )}
    </Tappable>
  );
}

const BLUR = 10;

/** A picture with a title, a voice, or only a title. */
function Preview({ post }: { post: Post }) {
  const { title = '', picture, voice } = post;
  const { url } = picture?.clear?.thumb ?? {};
  const { duration = 0 } = voice ?? {};
  // A picture wins over a voice, and a voice needs a duration above 1: without a picture, 1 falls
  // back to the title, while 2 draws the bars and the time.
  const isVoice = !url && duration > 1;
  return (
    <>
      <Icon name={isVoice ? 'icon_play' : 'icon_activity'} size={16} color={text.normal} />
      {isVoice ? (
        <>
          <VoiceBars name={String(post.id)} count={24} progress={0} />
          <Text style={textStyles.small}>{secondFormatter(duration)}</Text>
        </>
      ) : (
        <Text numberOfLines={1} style={[textStyles.small, styles.title]}>
          {title.replace(/\s+/g, ' ')}
        </Text>
      )}
      {url && (
        <Image
          source={{ uri: url }}
          blurRadius={isSensitive(post) ? BLUR : undefined}
          style={styles.picture}
        />
      )}
    </>
  );
}

/**
 * The components above read these values too, but not until they render, when the module has
 * finished loading.
 */
const { space, radius, surface, text, touch } = getTheme();
/**
 * Part of the start margin, so that the strip begins beyond a face of this width.
 */
const FACE = 56;
const styles = StyleSheet.create({
  post: {
    minHeight: touch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    marginStart: space.l + FACE + space.m,
    marginEnd: space.l,
    marginBottom: space.m,
    paddingHorizontal: space.m,
    borderRadius: radius.m,
    backgroundColor: surface.fill,
  },
  title: { flex: 1 },
  picture: { width: 32, height: 32, borderRadius: radius.s },
});
