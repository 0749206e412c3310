import { StyleSheet, View } from 'react-native';
import { getTheme, ww } from '@/core/Theme';
import { useRoom } from '../room/useRoom';
import { MainHalf, OtherHalf } from './components/halves';
import { PKInfoBar } from './components/PKInfoBar';
import { PKResultCard } from './components/PKResultCard';
import { LivePKState } from './state/phase';

/** Replaces the seats during a contest: this room's host on one side, the opponent on the other. */
export function PKStage() {
  const { pk } = useRoom();
  const contest = pk.usePart((standing) => standing.contest);
  const isResult = pk.usePart(({ phase }) => phase === LivePKState.EndResult);
  if (!contest) return null;
  return (
    <View style={styles.stage}>
      <View style={styles.halves}>
        <MainHalf contest={contest} />
        <OtherHalf contest={contest} />
        {isResult && <PKResultCard contest={contest} />}
      </View>
      <PKInfoBar />
    </View>
  );
}

const styles = StyleSheet.create({
  // On low screens it shrinks in favour of the conversation.
  stage: { flexShrink: 1, height: (ww * 35) / 39, minHeight: 200 },
  halves: { flex: 1, flexDirection: 'row', gap: 2, backgroundColor: getTheme().surface.ground },
});
