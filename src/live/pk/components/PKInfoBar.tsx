import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme, ww } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Icon } from '@/ui/Icon';
import { ImageAssets } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';
import { useRoom } from '../../room/useRoom';
import { LivePKState } from '../state/phase';
import { PKScoreBar } from './PKScoreBar';

const { BeforeEnd, PKEnd, AfterEnd } = LivePKState;

/** How long it still goes, and how it stands. */
export function PKInfoBar() {
  const { phase, countdown, scores } = useRoom().pk.use();
  const isOver = phase === AfterEnd;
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
      <View style={styles.scores}>
        <Score text={Strings.angelRadioView_pkGiftOur} score={scores.main} />
        <Score text={Strings.angelRadioView_pkGiftOther} score={scores.other} />
      </View>
      <PKScoreBar scores={scores} />
    </View>
  );
}

const Score = ({ text, score }: { text: string; score: number }) => (
  <View style={styles.score}>
    <Text style={textStyles.small}>{text}</Text>
    <Icon name="icon_gift" size={16} color={olPink} />
    <Text style={[textStyles.strong, styles.number]}>{score}</Text>
  </View>
);

const { olPink, space, text, type } = getTheme();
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
  scores: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: space.l },
  score: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  number: { fontVariant: ['tabular-nums'] },
});
