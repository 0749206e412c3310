/*
 * Draws one row with a play button, a progress track, a time and a delete button, for a recording
 * whose playback state lives in the parent. The parent calls `usePlayback` and hands the result
 * in, so it can also stop the sound from outside this row. A tap goes out through `press`, and the
 * resulting phase comes back in `playback`, where it decides what the track and the time show.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { secondFormatter } from '@/core/time/clockTexts';
import { getDayStamp } from '@/core/time/dates';
import { Strings } from '@/i18n/Strings';
import type { Voice } from '@/models/user/personFields';
import { ImageAssets } from '@/ui/images';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { PlayButton } from '../PlayButton';
import { ProgressFill } from '../ProgressFill';
import type { usePlayback } from '../usePlayback';

interface TakePlayerProps {
  voice: Voice;
  playback: ReturnType<typeof usePlayback>;
  onDelete: () => void;
}

/** Plays or deletes the recording. */
export function TakePlayer({ voice, playback, onDelete }: TakePlayerProps) {
  const { phase, playTime, progress, press } = playback;
  // Only `playing` shows the live position. While idle, waiting or loading, the track is full and
  // the time is the whole length, so a voice with a duration of 7.5 passes 7.5 to the formatter
  // until sound begins, and `playTime` from then on. A missing duration counts as 0.
  const isPlaying = phase === 'playing';
  return (
    <View style={styles.player}>
      {voice.created_at && <Text style={textStyles.caption}>{getDayStamp(voice.created_at)}</Text>}
      <View style={styles.row}>
        <PlayButton phase={phase} onPress={press} />
        <View style={styles.track}>
          <ProgressFill progress={isPlaying ? progress : 1} />
        </View>
        <Text style={[textStyles.body, styles.time]}>
          {secondFormatter(isPlaying ? playTime : (voice.duration ?? 0))}
        </Text>
        <Tappable
          aria-label={Strings.forumDetailView_delete}
          onPress={onDelete}
          style={styles.delete}
        >
          <Image source={ImageAssets.icon_trash} style={styles.trash} />
        </Tappable>
      </View>
    </View>
  );
}

const { surface, space, radius, touch, text } = getTheme();
const styles = StyleSheet.create({
  player: { alignSelf: 'stretch', alignItems: 'center', gap: space.s, marginHorizontal: space.l },
  row: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: radius.xl,
    backgroundColor: surface.high,
  },
  track: {
    flex: 1,
    height: 6,
    overflow: 'hidden',
    borderRadius: radius.round,
    backgroundColor: surface.fill,
  },
  time: { paddingStart: space.m, color: 'white', fontVariant: ['tabular-nums'] },
  trash: { width: 20, height: 20, tintColor: text.quiet },
  delete: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
});
