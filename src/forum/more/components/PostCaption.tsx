/*
 * Lays the author, the time, the counts and the words of a post over the top of its picture. The
 * head with the close button stays put while the words scroll below it. Everything stands on a
 * dark gradient that fades out downwards, so white text stays readable on bright pictures.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme, hh } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { ArticleJson } from '@/models/ArticleJson';
import type { Navigator } from '@/platform/navigator/types';
import { IconButton } from '@/ui/IconButton';
import { openProfile } from '@/ui/members/openProfile';
import { textStyles } from '@/ui/textStyles';
import { Words } from '@/ui/Words';
import { Byline } from '../../components/Byline';
import { LikeCommentCounter } from '../../components/LikeCommentCounter';
import { authorOf, spansOf } from '../../state/author';
import { likesText } from '../../state/counts';
import { getTimeHint } from '../../state/getTimeHint';

interface PostCaptionProps {
  post: ArticleJson;
  close: () => void;
  navigator: Navigator;
}

/** The author of a picture, and their words about it. */
export function PostCaption({ post, close, navigator }: PostCaptionProps) {
  // The inset is added as padding, so the shade reaches the upper edge of the screen while the
  // text starts below the status bar or notch.
  const { top } = useSafeAreaInsets();
  const author = authorOf(post);
  return (
    <LinearGradient colors={SHADE} style={[styles.caption, { paddingTop: top + space.s }]}>
      <View style={styles.head}>
        <Byline
          author={author}
          hasBadge={false}
          onPress={() => openProfile(author, navigator, { viewFrom: 'forum' })}
        >
          <Text style={[textStyles.caption, styles.time]}>{getTimeHint(post.created_at)}</Text>
          <LikeCommentCounter
            like={likesText(post.likes_count ?? 0)}
            comment={post.comments_count ?? 0}
          />
        </Byline>
        <IconButton icon="icon_close" label={Strings.likeTabs_close} onPress={close} />
      </View>
      <ScrollView style={styles.words}>
        <Text style={[textStyles.body, styles.text]}>
          <Words spans={spansOf(post)} />
        </Text>
      </ScrollView>
    </LinearGradient>
  );
}

/**
 * Without `locations` the colours are spread evenly: 0.8 at the top, 0.6 halfway and clear at the
 * bottom. `as const` keeps the tuple type that `colors` asks for.
 */
const SHADE = ['rgba(0,0,0,0.8)', 'rgba(0,0,0,0.6)', 'rgba(0,0,0,0)'] as const;
const { space } = getTheme();
/**
 * The words take at most half the screen less 120: on a height of 800 that is 280, and longer
 * texts scroll. The large padding below them leaves room for the shade to run out.
 */
const styles = StyleSheet.create({
  caption: { paddingHorizontal: space.l, paddingBottom: space.xxl },
  head: { flexDirection: 'row', alignItems: 'center' },
  time: { color: 'white' },
  words: { maxHeight: hh / 2 - 120 },
  text: { color: 'white' },
});
