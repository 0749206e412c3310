/*
 * Lays the recorder out as a full screen and adds the upload to it. The parent owns the take and
 * the playback, and passes in the finished player and microphone elements. A false `player` makes
 * the stage show the clock instead. The bar's button reaches the upload through the screen's
 * events, and a successful upload closes the screen.
 */
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme, PaddingBottom } from '@/core/Theme';
import { secondFormatter } from '@/core/time/clockTexts';
import { useScreenEvent } from '@/core/useScreenEvent';
import { Strings } from '@/i18n/Strings';
import { PercentProgress } from '@/ui/PercentProgress';
import { SceneContainer } from '@/ui/SceneContainer';
import { textStyles } from '@/ui/textStyles';
import type { useTake } from './useTake';
import { useUpload } from './useUpload';
import type { VoiceRecorderProps } from './VoiceRecorder';

interface VoiceIntroProps extends VoiceRecorderProps {
  take: ReturnType<typeof useTake>;
  player: ReactNode;
  microphone: ReactNode;
  stopPlayer: () => void;
}

/** The recorder as a screen, with a large clock, and an upload button in the bar. */
export function VoiceIntro({
  take,
  player,
  microphone,
  stopPlayer,
  save,
  close,
  navigator,
}: VoiceIntroProps) {
  // Runs only after a successful upload. A failed one leaves the screen open with the take still
  // new, so the button can be pressed again.
  const { upload, progress } = useUpload((voice) => {
    save?.(voice);
    close?.();
    navigator.dismissModal();
  });

  // True for a take made here and not for the voice the member already had, so an existing
  // recording offers nothing to upload.
  const isNew = Boolean(take.kept?.isNew);
  useEffect(() => {
    const rightButtons = isNew ? [{ id: 'save', title: Strings.save }] : [];
    navigator.setButtons({ rightButtons });
  }, [isNew, navigator]);

  useScreenEvent(navigator, (event) => {
    if (event.type !== 'buttonPress' || event.id !== 'save') return;
    // The player is stopped first, so the recording doesn't play on during the upload. A second
    // press meanwhile is harmless, as `upload` returns at once while it has a progress.
    stopPlayer();
    if (isNew) upload();
  });

  return (
    <SceneContainer>
      <View style={styles.stage}>
        {player || (
          <View style={styles.clock}>
            <View style={[styles.dot, take.seconds > 0 && styles.on]} />
            <Text role="timer" style={styles.time}>
              {secondFormatter(take.seconds)}
            </Text>
            <Text style={textStyles.small}>{Strings.voiceIntroTimeHint}</Text>
          </View>
        )}
      </View>
      <View style={styles.microphone}>{microphone}</View>
      <PercentProgress isVisible={progress !== undefined} progress={progress ?? 0} />
    </SceneContainer>
  );
}

const { space, radius } = getTheme();
const styles = StyleSheet.create({
  stage: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  microphone: { paddingBottom: PaddingBottom + space.xl },
  clock: { alignItems: 'center', gap: space.s },
  dot: { width: 15, height: 15, borderRadius: radius.round },
  on: { backgroundColor: '#FF6B6B' },
  time: { color: 'white', fontSize: 45, fontWeight: '700', fontVariant: ['tabular-nums'] },
});
