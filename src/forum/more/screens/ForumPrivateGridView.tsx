import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useBackHandler } from '@/core/useBackHandler';
import { Strings } from '@/i18n/Strings';
import type { ArticleJson } from '@/models/ArticleJson';
import type { ScreenProps } from '@/platform/navigator/types';
import { PagedListView } from '@/ui/PagedListView';
import { SceneContainer } from '@/ui/SceneContainer';
import { textStyles } from '@/ui/textStyles';
import { useWayOut } from '@/ui/useWayOut';
import { GridCell } from '../components/GridCell';
import { NoPosts } from '../components/NoPosts';
import { PictureReader } from '../components/PictureReader';
import { COLUMNS, usePrivatePosts } from '../state/usePrivatePosts';

/** The pictures that cost something. */
export default function ForumPrivateGridView({
  navigator,
}: ScreenProps<'views.ForumPrivateGridView'>) {
  const { buttonClickEvent } = useScreenTracking('ForumPrivateGridView');
  const { list, grid } = usePrivatePosts();
  const { rows: posts, status } = list.use();
  const isEmpty = status === 'ready' && posts.length === 0;
  /** The post at which the one-by-one view began. */
  const [start, setStart] = useState<ArticleJson>();
  const isReading = start !== undefined && posts.length > 0;

  function show(post: ArticleJson) {
    buttonClickEvent('ClickGrid');
    setStart(post);
  }
  function close() {
    buttonClickEvent('CloseFullView');
    setStart(undefined);
  }
  useEffect(
    () => navigator.setStyle({ navBarHidden: isReading, disabledBackGesture: isReading }),
    [navigator, isReading],
  );
  useWayOut(navigator);
  useBackHandler(() => {
    if (isReading) close();
    return isReading;
  });

  return (
    <SceneContainer>
      <PagedListView
        list={grid}
        headFirst
        head={
          isEmpty ? undefined : (
            <Text style={[textStyles.small, styles.hint]}>{Strings.privatePostsHint}</Text>
          )
        }
        draw={({ posts: line }) => (
          <View style={styles.line}>
            {line.map((post) => (
              <GridCell key={post.id} post={post} onPress={() => show(post)} />
            ))}
            {Array.from({ length: COLUMNS - line.length }, (_, place) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: these are empty
              <View key={place} style={styles.free} />
            ))}
          </View>
        )}
        skeleton={
          <View style={styles.line}>
            {['one', 'two', 'three'].map((cell) => (
              <View key={cell} style={[styles.free, styles.awaited]} />
            ))}
          </View>
        }
        empty={<NoPosts />}
      />
      {isReading && (
        <PictureReader
          posts={posts}
          start={start}
          onEnd={() => void list.more()}
          close={close}
          track={buttonClickEvent}
          navigator={navigator}
        />
      )}
    </SceneContainer>
  );
}

const { space, radius, surface } = getTheme();
const styles = StyleSheet.create({
  hint: { paddingTop: space.s, paddingHorizontal: space.l },
  line: { flexDirection: 'row', gap: space.m, paddingTop: space.m, paddingHorizontal: space.l },
  free: { flex: 1, aspectRatio: 1 },
  awaited: { borderRadius: radius.l, backgroundColor: surface.fill },
});
