import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { secondFormatter } from '@/core/time/clockTexts';
import { Strings } from '@/i18n/Strings';
import { textStyles } from '@/ui/textStyles';
import { RoundButton } from '../RoundButton';
import type { Call } from '../state/call';
import { DECIDE_SECONDS } from '../state/passTime';

interface DecisionProps {
  call: Pick<Call, 'elapsed' | 'hasAgreed'>;
  decide: (isYes: boolean) => void;
}

/** After a paid call: do the two want to be friends? */
export const Decision = ({ call: { elapsed, hasAgreed }, decide }: DecisionProps) => (
  <View style={styles.block}>
    <Text role="timer" style={styles.time}>
      {secondFormatter(Math.max(0, DECIDE_SECONDS - elapsed))}
    </Text>
    <Text role="status" style={textStyles.body}>
      {hasAgreed ? Strings.decideWait : Strings.decideHint}
    </Text>
    <View style={styles.buttons}>
      {!hasAgreed && (
        <RoundButton
          icon="icon_close"
          label={Strings.matchView_reject}
          onPress={() => decide(false)}
        />
      )}
      <RoundButton
        icon="icon_heart"
        label={Strings.dialogTemplates_forumCreateHintAgree}
        colour={getTheme().olPink}
        onPress={hasAgreed ? undefined : () => decide(true)}
      />
    </View>
  </View>
);

const { space } = getTheme();
const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: space.s },
  time: { fontSize: 40, lineHeight: 48, color: 'white', fontVariant: ['tabular-nums'] },
  buttons: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    justifyContent: 'center',
    gap: space.xxl,
    marginTop: space.l,
  },
});
