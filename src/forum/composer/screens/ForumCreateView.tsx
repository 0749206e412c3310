import { StyleSheet } from 'react-native';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import type { ScreenProps } from '@/platform/navigator/types';
import { NextPart } from '@/platform/readFrom/NextPart';
import { LateOverlay } from '@/ui/LateOverlay';
import { PercentProgress } from '@/ui/PercentProgress';
import { SceneContainer } from '@/ui/SceneContainer';
import { ContentPage } from '../components/ContentPage';
import { TagPage } from '../components/TagPage';
import { useComposer } from '../state/useComposer';
import { useComposerBar } from '../state/useComposerBar';

/** The post composer, with two pages: content and tags. */
export default function ForumCreateView(props: ScreenProps<'create.ForumlistCreate'>) {
  useScreenTracking('ForumCreateView');
  const { navigator } = props;
  const composer = useComposer(props);
  const { page, tags, picture, stage } = composer;
  const progress = stage?.progress;
  useComposerBar(composer, navigator);
  return (
    <SceneContainer>
      <NextPart key={page} style={styles.page}>
        {page === 'content' ? (
          <ContentPage composer={composer} navigator={navigator} />
        ) : (
          <TagPage tags={tags} />
        )}
      </NextPart>
      {progress === undefined && (picture.isBusy || stage) && <LateOverlay />}
      <PercentProgress isVisible={progress !== undefined} progress={progress ?? 0} />
    </SceneContainer>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
