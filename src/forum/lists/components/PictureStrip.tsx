/*
 * Shows posts as a sideways strip of thumbnails with like buttons, and loads more as the end comes
 * near. The rows live in the `pictures` list outside the component, and `pictures.use()` brings
 * them in. Each card passes its post through `ForumUpdateStore`, so that the picture, the like
 * button and the opened page all work from the same version.
 */
import { Image, type NativeScrollEvent, ScrollView, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { ArticleJson } from '@/models/ArticleJson';
import { oneStop } from '@/platform/focus';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { LikeButton } from '../../components/LikeButton';
import { authorOf } from '../../state/author';
import { confirmAge } from '../../state/confirmAge';
import { ForumUpdateStore } from '../../state/ForumUpdateStore';
import { isSensitive } from '../../state/isSensitive';
import { pictureOf } from '../../state/pictureOf';
import { pictures } from '../state/beside';
import { useForumPage } from '../state/ForumPage';

/** Loads the next pictures this far from the end. */
const AHEAD = 200;

/** The newest pictures, side by side. */
export function PictureStrip() {
  const { buttonClickEvent } = useForumPage();
  const { rows } = pictures.use();
  // Runs during scrolling, with events throttled to one in 100 milliseconds. The right edge of
  // what is seen is compared with the width of the content.
  async function follow({ contentOffset, layoutMeasurement, contentSize }: NativeScrollEvent) {
    // In right-to-left languages the offset is negative.
    const end = Math.abs(contentOffset.x) + layoutMeasurement.width;
    // With content 1000 wide and a view of 400, an offset of 350 ends at 750 and stops here; 400
    // ends at 800 and loads. An offset of -400 counts the same.
    if (end < contentSize.width - AHEAD) return;
    // Reported only when `more` answers with something truthy, so scrolling at the end of the list
    // need not count as a click.
    if (await pictures.more()) buttonClickEvent('MoreForumPictureCard');
  }
  return (
    <View style={styles.strip}>
      <Text role="heading" style={[textStyles.strong, styles.title]}>
        {Strings.forumlistView_hasUpdateAvatar}
      </Text>
      <ScrollView
        {...oneStop}
        horizontal
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={100}
        onScroll={({ nativeEvent }) => void follow(nativeEvent)}
        contentContainerStyle={styles.row}
      >
        {rows.map((post) => (
          <PictureCard key={post.id} post={post} />
        ))}
      </ScrollView>
    </View>
  );
}

function PictureCard({ post: listed }: { post: ArticleJson }) {
  const { navigator, open, buttonClickEvent } = useForumPage();
  // `listed` is only the starting point; everything below must use `post`, or a change held by the
  // store would not show.
  const post = ForumUpdateStore.usePost(listed);
  function press() {
    buttonClickEvent('ForumPictureCardDetail');
    // For a sensitive post `open` is handed to the age question as its callback and not called
    // here. Other posts open at once.
    if (isSensitive(post)) void confirmAge(navigator, () => open(post));
    else open(post);
  }
  return (
    <View>
      <Tappable aria-label={`${Strings.picture}, ${authorOf(post).name ?? ''}`} onPress={press}>
        <Image
          source={{ uri: pictureOf(post, 'thumb'), cache: 'force-cache' }}
          style={styles.picture}
        />
      </Tappable>
      <LikeButton
        post={post}
        beside="nothing"
        activeEvent={() => buttonClickEvent('ForumPictureCardLike')}
      />
    </View>
  );
}

const { space, radius, surface } = getTheme();
/**
 * Thumbnails have a fixed size, so the strip keeps its height while they load; the fill colour
 * shows until then.
 */
const styles = StyleSheet.create({
  strip: { gap: space.m, paddingTop: space.l, backgroundColor: 'rgb(47, 46, 54)' },
  title: { alignSelf: 'flex-start', paddingHorizontal: space.l },
  row: { gap: space.m, paddingHorizontal: space.l },
  picture: { width: 96, height: 96, borderRadius: radius.l, backgroundColor: surface.fill },
});
