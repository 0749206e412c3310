/*
 * Shows the current contest's scores with the countdown between them, all read from the room's
 * contest state. Without a contest it draws nothing.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { textStyles } from '@/ui/textStyles';
import { useRoom } from '../room/useRoom';
import { PKScores } from './components/PKScores';
import { LivePKState } from './state/phase';

/** A contest's scores inside the gift sheet, since gifts play over the stage. */
export function PKStanding() {
  // From AfterEnd on the countdown is left out, and PKScores then draws just the two scores and
  // the bar.
  const { contest, phase, countdown, scores } = useRoom().pk.use();
  if (!contest) return null;
  return (
    <View style={styles.standing}>
      <PKScores scores={scores}>
        {phase !== LivePKState.AfterEnd && (
          <Text role="timer" style={[textStyles.strong, styles.time]}>
            {countdown}
          </Text>
        )}
      </PKScores>
    </View>
  );
}

const styles = StyleSheet.create({
  standing: { paddingBottom: getTheme().space.s },
  time: { fontVariant: ['tabular-nums'] },
});
