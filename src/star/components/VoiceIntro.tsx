/*
 * Shows a round button that starts and stops a recorded voice. usePlayback owns the sound and its
 * phase; the component turns that phase into a label and an icon, and adds two outside reasons to
 * stop.
 */
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useEvent } from '@/core/useEvent';
import { useScreenEvent } from '@/core/useScreenEvent';
import { Strings } from '@/i18n/Strings';
import { usePlayback } from '@/media/usePlayback';
import type { Voice } from '@/models/user/personFields';
import type { Navigator } from '@/platform/navigator/types';
import { Icon } from '@/ui/Icon';
import { Spinner } from '@/ui/Spinner';
import { Tappable } from '@/ui/Tappable';

const WAIT_MS = 500;

/** Plays a host's introduction while their card is visible. */
export function VoiceIntro({ voice, navigator }: { voice: Voice; navigator: Navigator }) {
  const { phase, press, stop } = usePlayback(voice, { waitMs: WAIT_MS });
  // Lets other code silence this voice through a shared event, without a reference to the button.
  useEvent('AngelAudioStop', stop);
  // Other screen events are ignored; leaving the screen stops the voice even if the card stays
  // mounted.
  useScreenEvent(navigator, ({ type }) => type === 'willDisappear' && stop());
  // The label offers to stop in each phase but idle, so already while the spinner shows. After
  // waiting and loading the icon becomes a pause sign.
  const isIdle = phase === 'idle';
  return (
    <Tappable
      aria-label={
        isIdle
          ? Strings.angelRadioView_playBackgroundMusic
          : Strings.angelRadioView_firstStopBgmConfirm
      }
      onPress={press}
      style={styles.button}
    >
      <View style={styles.circle}>
        {phase === 'waiting' || phase === 'loading' ? (
          <Spinner size={16} color={olNight} />
        ) : (
          <Icon name={isIdle ? 'icon_play' : 'icon_pause'} size={16} color={olNight} />
        )}
      </View>
    </Tappable>
  );
}

const { olNight, radius, touch } = getTheme();
const styles = StyleSheet.create({
  button: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
  circle: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: 'white',
  },
});
