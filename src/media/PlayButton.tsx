/*
 * Shows the playback of a voice as one button: a spinner while the sound is still to come,
 * otherwise a pause or play icon. It keeps no state, so the phase comes from the owner and a press
 * goes back through `onPress`.
 */
import { StyleSheet } from 'react-native';
import { Strings } from '@/i18n/Strings';
import { Icon } from '@/ui/Icon';
import { Spinner } from '@/ui/Spinner';
import { Tappable } from '@/ui/Tappable';
import type { Phase } from './usePlayback';

interface PlayButtonProps {
  phase: Phase;
  onPress: () => void;
}

/** Stays the same element in all phases, so that keyboard and screen readers keep their focus. */
export function PlayButton({ phase, onPress }: PlayButtonProps) {
  const labels: Record<Phase, string> = {
    idle: Strings.angelRadioView_playBackgroundMusic,
    waiting: Strings.loading,
    loading: Strings.angelRadioView_firstStopBgmConfirm,
    playing: Strings.angelRadioView_firstStopBgmConfirm,
  };
  // While loading, the label is already that of playing, so only `aria-busy` and the spinner tell
  // the two apart.
  const isBusy = phase === 'waiting' || phase === 'loading';
  return (
    <Tappable aria-label={labels[phase]} aria-busy={isBusy} onPress={onPress} style={styles.button}>
      {isBusy ? (
        <Spinner size={20} />
      ) : (
        <Icon name={phase === 'playing' ? 'icon_pause' : 'icon_play'} />
      )}
    </Tappable>
  );
}

const styles = StyleSheet.create({
  button: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
});
