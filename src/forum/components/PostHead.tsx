/*
 * Draws the top row of a post: the face, the name with its marks and time, and whatever the caller
 * adds at the end. It has two targets. The name opens the profile and is reported through
 * `activeEvent`; the face does the same, except when the author is on air, when it becomes a
 * separate button to the live room.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { hasRoom } from '@/core/hasRoom';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { toWhom } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { joinAngelRadio } from '@/live/openLiveRoom';
import type { ArticleJson } from '@/models/ArticleJson';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { faceOf } from '@/ui/faceOf';
import { Icon } from '@/ui/Icon';
import type { GlyphName } from '@/ui/IconSelection';
import { openProfile } from '@/ui/members/openProfile';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { getTimeHint } from '../state/getTimeHint';
import { Byline } from './Byline';
import { FaceInRing } from './FaceInRing';

interface PostHeadProps {
  post: ArticleJson;
  author: User;
  navigator: Navigator;
  hasBadge: boolean;
  activeEvent: (name: string) => void;
  /** Stands at the end. */
  children?: ReactNode;
}

/** The author of a post, and its time. The face of an author on air leads to their live room. */
export function PostHead({
  post,
  author,
  navigator,
  hasBadge,
  activeEvent,
  children,
}: PostHeadProps) {
  const isAdmin = useUser()?.isAdmin;
  const isOnAir = hasRoom(author);
  const openAuthor = () => {
    activeEvent('ForumCardUserDetail');
    openProfile(author, navigator, { viewFrom: 'forum' });
  };
  function listen() {
    // The room shows the same face.
    const profilePicture = author.picture ?? author.profilePicture;
    // The fields are copied onto a new `User`, so the author held by the post is not changed.
    // `profilePicture` comes last because later sources win in `Object.assign`.
    joinAngelRadio(Object.assign(new User(), author, { profilePicture }), navigator);
  }
  // Parts that do not apply are false, undefined or empty, and are filtered out before joining.
  // Nothing is put between the rest, which is why the id, shown only to admins, brings its own
  // leading space.
  const when = [
    getTimeHint(post.created_at),
    isAdmin && ` (${post.id})`,
    post.user_edited && Strings.isEditArticle,
  ];
  // `isOnAir` both adds the ringed face and removes the plain one from the byline, so there is one
  // face in either case. The two marks need a picture and a price other than 0; `Boolean` keeps a
  // price of 0 from being rendered as a bare number.
  return (
    <View style={styles.head}>
      {isOnAir && (
        <Tappable aria-label={toWhom(Strings.streamingHint, author.name)} onPress={listen}>
          <FaceInRing source={faceOf(author, 'stranger')} size={40} />
        </Tappable>
      )}
      <Byline author={author} isFaceless={isOnAir} hasBadge={hasBadge} onPress={openAuthor}>
        {post.picture && Boolean(post.price) && (
          <>
            <Mark icon="icon_pwd" text={Strings.forumlistView_private} />
            <Mark icon="icon_view" text={String(post.purchases_count ?? 0)} />
          </>
        )}
        <Text numberOfLines={1} style={[textStyles.small, styles.when]}>
          {when.filter(Boolean).join('')}
        </Text>
      </Byline>
      {children}
    </View>
  );
}

/**
 * The prop `text` is renamed to `words` here because `text` in this module means the theme's text
 * colours, which the icon needs.
 */
const Mark = ({ icon, text: words }: { icon: GlyphName; text: string }) => (
  <View style={styles.mark}>
    <Icon name={icon} size={12} color={text.quiet} />
    <Text style={textStyles.caption}>{words}</Text>
  </View>
);

const { space, radius, surface, text } = getTheme();
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: space.s, marginStart: -space.xs },
  when: { flexShrink: 1 },
  mark: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: 6,
    borderRadius: radius.s,
    backgroundColor: surface.fill,
  },
});
