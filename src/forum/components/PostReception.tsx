import { StyleSheet, Text, View } from 'react-native';
import { isKOLanguage } from '@/core/session/languages';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { ArticleJson } from '@/models/ArticleJson';
import { ModelMapper } from '@/models/ModelMapper';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { Avatar } from '@/ui/Avatar';
import { faceOf } from '@/ui/faceOf';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { catnipText, likesText } from '../state/counts';

/** The likes of a post, the number of its comments, and the worth of the gifts in them. */
export function PostReception({ post, navigator }: { post: ArticleJson; navigator: Navigator }) {
  const { likes_count = 0, comments_count = 0, catnip = 0, recent_likers = [] } = post;
  if (!likes_count && !comments_count && !catnip) return null;
  const openLikers = () =>
    navigator.push({
      screen: 'views.LikesListView',
      title: Strings.likesListView_title,
      passProps: { item: post },
    });
  return (
    <View style={styles.row}>
      {likes_count > 0 && (
        <Tappable onPress={openLikers} style={styles.likers}>
          {recent_likers.length > 0 && (
            <View style={styles.faces}>
              {ModelMapper(recent_likers, User).map((liker) => (
                <View key={liker.id} style={styles.face}>
                  <Avatar source={faceOf(liker, 'stranger')} size={24} />
                </View>
              ))}
            </View>
          )}
          <Text style={textStyles.small}>
            {counted(
              likesText(likes_count),
              likes_count === 1 ? Strings.oneLike : Strings.forumCard_likesCount,
            )}
          </Text>
        </Tappable>
      )}
      {comments_count > 0 && (
        <Text style={textStyles.small}>
          {counted(
            comments_count,
            comments_count === 1 ? Strings.oneComment : Strings.forumCard_commentsCount,
          )}
        </Text>
      )}
      {catnip > 0 && (
        <Text style={textStyles.small}>
          {`${catnipText(catnip)} ${Strings.forumDetailView_catnip}`}
        </Text>
      )}
    </View>
  );
}

/** Korean puts no space behind the number. */
const counted = (count: string | number, things: string) =>
  `${count}${isKOLanguage() ? '' : ' '}${things}`;

const { space, surface, radius, touch } = getTheme();
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.l },
  likers: { height: touch, flexDirection: 'row', alignItems: 'center', gap: space.s },
  faces: { flexDirection: 'row', paddingStart: space.s },
  face: {
    marginStart: -space.s,
    borderWidth: 1,
    borderColor: surface.ground,
    borderRadius: radius.round,
  },
});
