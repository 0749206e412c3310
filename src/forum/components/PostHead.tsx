import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { joinAngelRadio } from '@/live/openLiveRoom';
import type { ArticleJson } from '@/models/ArticleJson';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { VipLevelBadge } from '@/ui/badges/VipLevelBadge';
import { ViewFrom } from '@/ui/badges/vipBadge';
import { Icon } from '@/ui/Icon';
import type { GlyphName } from '@/ui/IconSelection';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { getTimeHint } from '../state/getTimeHint';
import { openAuthor } from '../state/openAuthor';
import { AuthorFace, FaceOnAir } from './AuthorFace';

interface PostHeadProps {
  post: ArticleJson;
  author: User;
  navigator: Navigator;
  hasBadge: boolean;
  activeEvent: (name: string) => void;
  /** Stands at the end. */
  children?: ReactNode;
}

/** Who has written a post, and when. */
export function PostHead({
  post,
  author,
  navigator,
  hasBadge,
  activeEvent,
  children,
}: PostHeadProps) {
  const isAdmin = useUser()?.isAdmin;
  const isOnAir = Boolean(author.peepRoomName && author.peepRoomHistoryId);
  const openProfile = () => {
    activeEvent('ForumCardUserDetail');
    openAuthor(author, navigator);
  };
  function listen() {
    // The room shows the face that stands here.
    const profilePicture = author.picture ?? author.profilePicture;
    joinAngelRadio(Object.assign(new User(), author, { profilePicture }), navigator);
  }
  const when = [
    getTimeHint(post.created_at),
    isAdmin && ` (${post.id})`,
    post.user_edited && Strings.isEditArticle,
  ];
  return (
    <View style={styles.head}>
      {isOnAir && <FaceOnAir author={author} listen={listen} />}
      <Tappable aria-label={author.name} onPress={openProfile} style={styles.author}>
        {!isOnAir && <AuthorFace author={author} />}
        <View style={styles.texts}>
          <View style={styles.line}>
            <Text numberOfLines={1} style={[textStyles.strong, styles.text]}>
              {author.name}
            </Text>
            {hasBadge && !author.hideBadge && (
              <VipLevelBadge vipBadgeLevel={author.vipBadgeLevel} viewFrom={ViewFrom.Forum} />
            )}
          </View>
          <View style={styles.line}>
            {post.picture && Boolean(post.price) && (
              <>
                <Mark icon="icon_pwd" text={Strings.forumlistView_private} />
                <Mark icon="icon_view" text={String(post.purchases_count ?? 0)} />
              </>
            )}
            <Text numberOfLines={1} style={[textStyles.small, styles.text]}>
              {when.filter(Boolean).join('')}
            </Text>
          </View>
        </View>
      </Tappable>
      {children}
    </View>
  );
}

const Mark = ({ icon, text: words }: { icon: GlyphName; text: string }) => (
  <View style={styles.mark}>
    <Icon name={icon} size={12} color={text.quiet} />
    <Text style={textStyles.caption}>{words}</Text>
  </View>
);

const { space, radius, surface, text } = getTheme();
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: space.s, marginStart: -space.xs },
  author: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    marginEnd: 'auto',
  },
  texts: { flexShrink: 1, alignItems: 'flex-start' },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.xs, maxWidth: '100%' },
  text: { flexShrink: 1 },
  mark: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: 6,
    borderRadius: radius.s,
    backgroundColor: surface.fill,
  },
});
