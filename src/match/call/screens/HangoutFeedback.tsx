/*
 * Lists the reasons for hanging up and handles the one that is pressed. The press first calls
 * `select`, by which the opener closes the sheet, and then either reports the reason or, for a
 * partner without an id, just thanks the member. The opener may also pass a callback to learn that
 * the sheet has appeared.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { underWhite } from '@/core/contrast';
import { quietly } from '@/core/quietly';
import { shuffled } from '@/core/shuffled';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { Card } from '@/ui/Card';
import { Alerts } from '@/ui/dialogs/Alerts';
import { SheetRow } from '@/ui/panel/SheetRow';
import { centred, textStyles } from '@/ui/textStyles';

/** The keys are the service's names. */
const reasons = [
  ['v3/offensive_conversation', Strings.hangupReportSelect1],
  ['v3/do_not_like_the_other_persons_nickname', Strings.hangupReportSelect2],
  ['v3/do_not_like_the_other_persons_age', Strings.hangupReportSelect3],
  ['v3/do_not_like_the_other_persons_voice', Strings.hangupReportSelect4],
  ['v3/boring_conversation', Strings.hangupReportSelect5],
  ['v3/no_voice_or_bad_signal', Strings.hangupReportSelect6],
] as const;

/** Asks why the member hung up. The order is random, so that it doesn't favour a reason. */
export default function HangoutFeedback({
  mate: { id },
  select,
  hangoutFeedbackDidMount,
}: ScreenProps<'views.HangoutFeedback'>) {
  // Shuffled in the initial state, so the rows keep their places for as long as the sheet is
  // mounted. Shuffling during each render could move a row from under the finger.
  const [rows] = useState(() => shuffled(reasons));
  // The effect runs on mount only, and the effect event lets it call the current callback without
  // listing it as a dependency.
  const mounted = useEffectEvent(() => hangoutFeedbackDidMount?.());
  useEffect(() => mounted(), []);

  function send(reason: string) {
    // Closing comes first, so the sheet doesn't wait for the request and the thanks don't appear
    // while it is still open.
    select();
    if (id) quietly(() => ApiClient.sharedInstance().reportMate({ id, reason }));
    else Alerts.alert(Strings.reportSuccess, Strings.reportSuccessDesc, Strings.ok);
  }
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <Text role="heading" style={[textStyles.title, centred]}>
          {Strings.hangupReportTitle}
        </Text>
        <Text style={[textStyles.small, centred, styles.text]}>{Strings.hangupReportDesc}</Text>
      </View>
      {rows.map(([reason, text]) => (
        <SheetRow key={reason} text={text} onPress={() => send(reason)} />
      ))}
    </Card>
  );
}

const { olBlue, space, surface } = getTheme();
const styles = StyleSheet.create({
  card: { width: 320, padding: 0, overflow: 'hidden', backgroundColor: surface.high },
  head: { gap: space.s, padding: space.l, backgroundColor: underWhite(olBlue) },
  text: { color: 'white' },
});
