import { StyleSheet, View } from 'react-native';
import { Strings } from '@/i18n/Strings';
import { Icon } from '@/ui/Icon';
import { Spinner } from '@/ui/Spinner';
import { Tappable } from '@/ui/Tappable';
import type { Phase } from './usePlayback';

interface PlayButtonProps {
  phase: Phase;
  onPress: () => void;
}

export function PlayButton({ phase, onPress }: PlayButtonProps) {
  if (phase === 'waiting')
    return (
      <View style={styles.button}>
        <Spinner size={20} label={Strings.loading} />
      </View>
    );
  const isPlaying = phase === 'playing';
  return (
    <Tappable
      aria-label={
        isPlaying
          ? Strings.angelRadioView_firstStopBgmConfirm
          : Strings.angelRadioView_playBackgroundMusic
      }
      onPress={onPress}
      style={styles.button}
    >
      <Icon name={isPlaying ? 'icon_pause' : 'icon_play'} />
    </Tappable>
  );
}

const styles = StyleSheet.create({
  button: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
});
