/*
 * Draws a streamer's way to the next level: the present badge, a bar with the likes, and the badge
 * to be reached. streamerProgress works out the share and the text from the info; when it returns
 * nothing, atTop takes the place of the whole row.
 */
import type { ReactElement } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import type { StreamerLevelInfo } from '@/models/StreamerLevelInfo';
import { LevelBadgeImage } from '@/ui/badges/LevelBadgeImage';
import { ImageAssets } from '@/ui/images';
import { LevelBar } from './components/LevelBar';
import { streamerProgress } from './state/streamerProgress';

interface StreamerProgressProps {
  info: StreamerLevelInfo;
  /** Stands here when there is no higher level. */
  atTop?: ReactElement;
  /** Without it the bar takes all the room that there is. */
  width?: number;
}

/** The likes that lead from a streamer's level to the next one. */
export function StreamerProgress({ info, atTop, width }: StreamerProgressProps) {
  // A missing level counts as 0. Then the left badge is left out and the right one shows 1; at
  // level 4 the badges are 4 and 5.
  const { isContracted, streamerLevel = 0 } = info;
  const progress = streamerProgress(info);
  if (!progress) return atTop ?? null;
  // The text is passed twice, as the bar's label and as the visible words over it. An undefined
  // width leaves the row to its parent's layout.
  return (
    <View style={[styles.row, { width }]}>
      {streamerLevel > 0 && (
        <LevelBadgeImage streamerLevel={streamerLevel} isContracted={isContracted} size="xmiddle" />
      )}
      <View style={styles.bar}>
        <LevelBar share={progress.share} colors={VOICE} height={20} label={progress.text}>
          <Image source={ImageAssets.img_icon_like} aria-hidden style={styles.like} />
          <Text style={styles.likes}>{progress.text}</Text>
        </LevelBar>
      </View>
      <LevelBadgeImage
        streamerLevel={streamerLevel + 1}
        isContracted={isContracted}
        size="xmiddle"
      />
    </View>
  );
}

const VOICE = ['#7B39FB', '#3C82EA'] as const;
const { space, type } = getTheme();
/**
 * flex: 1 gives the bar what the badges and gaps leave over. The line height of 16 fits the bar's
 * height of 20.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  bar: { flex: 1 },
  like: { width: 14, height: 14 },
  likes: { color: 'white', fontSize: type.caption, lineHeight: 16, fontWeight: '700' },
});
