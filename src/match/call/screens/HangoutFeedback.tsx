import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { shuffled } from '@/core/shuffled';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { ListRow } from '@/ui/ListRow';
import { textStyles } from '@/ui/textStyles';
import { MateReporter } from '../state/MateReporter';

/** What the server calls each reason. */
const reasons = [
  ['v3/offensive_conversation', Strings.hangupReportSelect1],
  ['v3/do_not_like_the_other_persons_nickname', Strings.hangupReportSelect2],
  ['v3/do_not_like_the_other_persons_age', Strings.hangupReportSelect3],
  ['v3/do_not_like_the_other_persons_voice', Strings.hangupReportSelect4],
  ['v3/boring_conversation', Strings.hangupReportSelect5],
  ['v3/no_voice_or_bad_signal', Strings.hangupReportSelect6],
] as const;

/** Why did the member hang up? No reason stands first for everybody. */
export default function HangoutFeedback({
  mate,
  select,
  hangoutFeedbackDidMount,
}: ScreenProps<'views.HangoutFeedback'>) {
  const [rows] = useState(() => shuffled(reasons));
  const [reporter] = useState(() => new MateReporter(mate));
  const mounted = useEffectEvent(() => hangoutFeedbackDidMount?.());
  useEffect(() => mounted(), []);
  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <Text role="heading" style={[textStyles.title, styles.text]}>
          {Strings.hangupReportTitle}
        </Text>
        <Text style={[textStyles.small, styles.text]}>{Strings.hangupReportDesc}</Text>
      </View>
      {rows.map(([reason, text]) => (
        <ListRow
          key={reason}
          title={text}
          trailing={null}
          onPress={() => {
            select();
            void reporter.sendReportQuickHangup(reason);
          }}
        />
      ))}
    </View>
  );
}

const { solid, radius, space, surface } = getTheme();
const styles = StyleSheet.create({
  card: {
    width: 320,
    overflow: 'hidden',
    borderRadius: radius.xl,
    backgroundColor: surface.high,
  },
  header: { gap: space.xs, padding: space.l, backgroundColor: solid.blue },
  text: { textAlign: 'center', color: 'white' },
});
