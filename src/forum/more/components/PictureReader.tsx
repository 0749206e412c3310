/*
 * Lets the member swipe through pictures and buy locked ones. `chosen` holds the post they are on
 * by id and place; the place actually shown is derived from it on each render, since `posts` can
 * change meanwhile. Scrolling sets `chosen` through `turn`, and each new id starts a timer that
 * may buy the picture without a press. The button at the foot buys through the same `buy`.
 */
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { getTheme, ww } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { ArticleJson } from '@/models/ArticleJson';
import { leftToRight } from '@/platform/direction';
import { ModalView } from '@/platform/focus';
import { Glide } from '@/platform/glide';
import type { Navigator } from '@/platform/navigator/types';
import { useInView } from '@/platform/navigator/useInView';
import { ForumPurchaseHelper } from '../../ForumPurchaseHelper';
import { ForumUpdateStore } from '../../state/ForumUpdateStore';
import { FullPicture } from './FullPicture';
import { PostCaption } from './PostCaption';
import { PricedButton } from './PricedButton';

interface PictureReaderProps {
  posts: readonly ArticleJson[];
  /** The post to begin with. */
  start: ArticleJson;
  onEnd: () => void;
  close: () => void;
  track: (name: string) => void;
  navigator: Navigator;
}

/** A picture must be in view this long to be bought without a question. */
const GLANCE_MS = 500;

/** Pictures one by one, on the whole screen. Locked ones are bought here. */
export function PictureReader({
  posts,
  start,
  onEnd,
  close,
  track,
  navigator,
}: PictureReaderProps) {
  const pages = useRef<FlatList<ArticleJson>>(null);
  // `indexOf` compares objects, so `start` must be the same object as in `posts`, not a copy. The
  // place is kept from the first render, since the list uses it only to begin.
  const [first] = useState(() => posts.indexOf(start));
  /** The post that the member has swiped to or pressed, and its place. */
  const [chosen, setChosen] = useState({ id: start.id, place: first });
  const found = posts.findIndex(({ id }) => id === chosen.id);
  // If its author was blocked, the next post takes its place.
  const place = found < 0 ? Math.min(chosen.place, posts.length - 1) : found;
  const [isBare, setBare] = useState(false);
  // One helper serves the reader for as long as it is mounted, with the navigator of the first
  // render.
  const [helper] = useState(() => new ForumPurchaseHelper(navigator));
  const post = ForumUpdateStore.usePost(posts[place] ?? start);
  const isBuying = ForumPurchaseHelper.useIsBuying(post);

  // Keeps the list on the chosen post when others vanish before it: if the post at place 4 moves
  // to 3, the list jumps there before the screen is painted, without a visible slide.
  useLayoutEffect(() => {
    if (place === chosen.place) return;
    pages.current?.scrollToIndex({ index: place, animated: false });
    // The old id stays even if its post is gone. The post that moved into its place thus differs
    // from `chosen.id`, and `buyAtOnce` leaves it alone until the member chooses it.
    setChosen({ id: chosen.id, place });
  }, [place, chosen]);

  const isInView = useInView();
  const buy = () => helper.purchaseForumWithoutPush(post, () => track('UnlockImage'));
  // As an effect event it sees the post and the choice of the latest render when the timer fires,
  // not those from when it was set.
  const buyAtOnce = useEffectEvent(async () => {
    if (post.id === chosen.id && isInView() && (await helper.paysAtOnce(post))) void buy();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each choice has a time of its own
  useEffect(() => {
    const timer = setTimeout(() => void buyAtOnce(), GLANCE_MS);
    // Swiping on within half a second cancels the purchase of the picture left behind.
    return () => clearTimeout(timer);
  }, [chosen.id]);

  // Runs on many scroll events per swipe, with the nearest page: at a width of 400, an offset of
  // 610 gives 1.525 and so page 2. Repeats of the current place, places outside the list and
  // events while the reader is out of view change nothing, so a swipe is tracked once per page
  // reached.
  function turn(next: number) {
    const post = posts[next];
    if (next === place || !post || !isInView()) return;
    track('Swipe');
    setChosen({ id: post.id, place: next });
  }
  return (
    <ModalView aria-label={Strings.picture} style={styles.reader}>
      <FlatList
        ref={pages}
        data={posts}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <FullPicture post={item} onPress={() => setBare(!isBare)} />}
        horizontal
        pagingEnabled
        scrollEnabled={!isBuying}
        showsHorizontalScrollIndicator={false}
        initialScrollIndex={first}
        getItemLayout={(_, index) => ({ length: ww, offset: ww * index, index })}
        windowSize={3}
        scrollEventThrottle={50}
        onScroll={({ nativeEvent }) => turn(Math.round(nativeEvent.contentOffset.x / ww))}
        onEndReached={onEnd}
        style={[leftToRight, styles.pages]}
      />
      <Glide
        to={{ opacity: isBare ? 0 : 1 }}
        ms={getTheme().motion.calm}
        style={[styles.caption, isBare && styles.untouched]}
      >
        <PostCaption post={post} close={close} navigator={navigator} />
      </Glide>
      {post.locked && (
        <View style={styles.foot}>
          <PricedButton
            text={Strings.olImageViewer_lock}
            price={post.price ?? 0}
            busy={isBuying}
            onPress={() => void buy()}
          />
        </View>
      )}
    </ModalView>
  );
}

const styles = StyleSheet.create({
  reader: { ...StyleSheet.absoluteFill, backgroundColor: 'black' },
  pages: { flex: 1 },
  caption: { position: 'absolute', top: 0, start: 0, end: 0 },
  untouched: { pointerEvents: 'none' },
  foot: { position: 'absolute', bottom: 0, start: 0, end: 0 },
});
