/*
 * Shows voice players for three sample voices and the recorder as a modal screen, within a post
 * and within a comment. The two inline recorders are told apart by `type` and get the same
 * navigator that opens and dismisses the modal.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';
import VoiceRecorder from '@/media/recorder/VoiceRecorder';
import { VoiceCell } from '@/media/VoiceCell';
import type { Navigator } from '@/platform/navigator/types';
import { Button } from '@/ui/Button';
import { Group } from './Group';
import { hum } from './hum';

/**
 * The first argument of `hum` matches the stated duration. The last voice points to a file that
 * isn't there, to show a player that can't load. Durations also serve as keys in the list, so no
 * two may be equal.
 */
const voices = [
  { asset: { url: hum(4, 220) }, duration: 4 },
  { asset: { url: hum(75, 330) }, duration: 75 },
  { asset: { url: '/nowhere.mp3' }, duration: 9 },
];

/** Voices in their players, and the recorder in its three forms. */
export default function Voices({ navigator }: { navigator: Navigator }) {
  // The modal gets its own close button on the left, whose `back` dismisses it through this page's
  // navigator.
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Group title="Voices: a short one, a long one, a broken one">
        {voices.map((voice) => (
          <VoiceCell key={voice.duration} value={voice} />
        ))}
      </Group>
      <Button
        text="Voice introduction"
        onPress={() =>
          navigator.showModal({
            screen: 'views.VoiceRecorderView',
            title: 'Voice introduction',
            navigatorButtons: {
              leftButtons: [
                {
                  id: 'close',
                  component: 'button.CloseButton',
                  passProps: { back: () => navigator.dismissModal() },
                },
              ],
            },
          })
        }
      />
      <Group title="In a post">
        <VoiceRecorder type="post" navigator={navigator} />
      </Group>
      <Group title="In a comment">
        <VoiceRecorder type="comment" navigator={navigator} />
      </Group>
    </ScrollView>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({ page: { padding: space.l, gap: space.xl } });
