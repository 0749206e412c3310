import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { ArticleJson } from '@/models/ArticleJson';
import type { Navigator } from '@/platform/navigator/types';
import { Icon } from '@/ui/Icon';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { isSensitive } from '../state/isSensitive';
import { openTag } from '../state/openTag';

interface PostTagsProps {
  post: ArticleJson;
  navigator: Navigator;
  activeEvent: (name: string) => void;
  /** In as many lines as they need. */
  wraps?: boolean;
}

/** The tags of a post; each leads to the other posts with it. */
export function PostTags({ post, navigator, activeEvent, wraps }: PostTagsProps) {
  const isWarned = useUser()?.enableSensitiveContent && isSensitive(post);
  const { tag_names: tags = [] } = post;
  if (!isWarned && tags.length === 0) return null;

  function open(tagName: string) {
    activeEvent(`ForumCardViewHashtag#${tagName}`);
    openTag(navigator, tagName);
  }

  return (
    <View style={[styles.tags, wraps && styles.wrapping]}>
      {isWarned && (
        <View style={styles.warning}>
          <Icon name="icon_info" size={14} color={text.danger} />
          <Text style={[textStyles.caption, styles.warned]}>
            {Strings.forumList_sensitiveContent}
          </Text>
        </View>
      )}
      {tags.map((tag) => (
        <Tappable key={tag} role="link" onPress={() => open(tag)} style={styles.tag}>
          <Text numberOfLines={1} style={[textStyles.small, styles.word]}>
            #{tag}
          </Text>
        </Tappable>
      ))}
    </View>
  );
}

const { space, touch, linkBlue, text } = getTheme();
const styles = StyleSheet.create({
  // A finger needs this height; the margin keeps the tags close to the text.
  tags: { height: touch, flexDirection: 'row', overflow: 'hidden', marginVertical: -space.s },
  wrapping: { height: 'auto', flexWrap: 'wrap' },
  tag: {
    height: touch,
    minWidth: touch,
    maxWidth: '100%',
    justifyContent: 'center',
    paddingEnd: space.m,
  },
  word: { color: linkBlue },
  warning: { flexDirection: 'row', alignItems: 'center', gap: space.xs, paddingEnd: space.m },
  warned: { color: text.danger },
});
