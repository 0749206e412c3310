/*
 * Draws the contest's countdown above its scores, on a panel picture. The phase from the room's
 * contest state changes only the look of the countdown, whose text is shown as it comes.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme, ww } from '@/core/Theme';
import { ImageAssets } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';
import { useRoom } from '../../room/useRoom';
import { LivePKState } from '../state/phase';
import { PKScores } from './PKScores';

const { BeforeEnd, PKEnd, AfterEnd } = LivePKState;

/** The time left, and the scores. */
export function PKInfoBar() {
  const { phase, countdown, scores } = useRoom().pk.use();
  const isOver = phase === AfterEnd;
  // These two phases turn the countdown red. The urgent style comes last in the array, so its
  // colour overrides the white of the normal time style. Once over, the badge goes and the
  // countdown takes the small style.
  const isUrgent = phase === BeforeEnd || phase === PKEnd;
  return (
    <View style={styles.bar}>
      <Image aria-hidden source={ImageAssets.img_PK_panel} style={styles.panel} />
      <View style={styles.head}>
        {!isOver && <Image aria-hidden source={ImageAssets.img_PK_badge} style={styles.badge} />}
        <Text role="timer" style={[isOver ? styles.over : styles.time, isUrgent && styles.urgent]}>
          {countdown}
        </Text>
      </View>
      <PKScores scores={scores} />
    </View>
  );
}

const { space, text, type } = getTheme();
/**
 * The absolutely placed panel shares this height with the bar, so the picture covers it exactly.
 */
const HEIGHT = 96;
const styles = StyleSheet.create({
  bar: { height: HEIGHT, justifyContent: 'space-between', paddingBottom: space.m },
  panel: { position: 'absolute', width: ww, height: HEIGHT },
  head: {
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
  },
  badge: { width: 36, height: 20 },
  time: {
    fontSize: type.title,
    fontWeight: '800',
    color: 'white',
    fontVariant: ['tabular-nums'],
  },
  over: { ...textStyles.small, fontVariant: ['tabular-nums'] },
  urgent: { color: text.danger },
});
