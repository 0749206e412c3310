/*
 * Shows the search as a screen of its own, with WaitingView over an optional Gathering scene.
 * `useScene` receives the layout of the whole view and of WaitingView's foot through its two
 * callbacks.
 */
import { StyleSheet, View } from 'react-native';
import { dismissModalDetect } from '@/core/navigation';
import { getTheme } from '@/core/Theme';
import type { ScreenProps } from '@/platform/navigator/types';
import { Gathering } from '../components/Gathering';
import { useScene } from '../components/scene';
import { WaitingView } from '../components/WaitingView';
import { MatchManager } from '../MatchManager';
import { hasPastime } from '../pastime/Pastime';

/** The search on its own background, over other screens. */
export default function WaitingScreen({
  navigator,
  hide = () => dismissModalDetect(navigator),
}: ScreenProps<'views.WaitingView'>) {
  const { onLayout, onFootLayout, sceneBelow } = useScene();
  const { isGroup } = MatchManager.shareInstance().use();
  // With a pastime there is no scene. Otherwise `sceneBelow` may still give none, and Gathering is
  // left out.
  const scene = hasPastime(isGroup) ? undefined : sceneBelow();
  return (
    <View onLayout={onLayout} style={styles.ground}>
      {scene && <Gathering {...scene} isSeeking />}
      <WaitingView navigator={navigator} hide={hide} onFootLayout={onFootLayout} />
    </View>
  );
}

const styles = StyleSheet.create({ ground: { flex: 1, ...getTheme().scene } });
