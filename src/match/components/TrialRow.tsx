/*
 * Shows the time left in the trial and opens the purchase when pressed. The time is kept in state
 * and worked out anew at each interval, because the passing of time alone makes React render
 * nothing.
 */
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { getCompareTime } from '@/core/time/periods';
import { getTimePeriodDetailText } from '@/core/time/periodTexts';
import { MINUTE } from '@/core/time/units';
import { useInterval } from '@/core/useInterval';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

/** The rest of a newcomer's free trial. */
export function TrialRow({ navigator }: { navigator: Navigator }) {
  const { available, trial_ends_at } = useUser()?.matchTimeRestrictionConfig ?? {};
  // An unavailable trial counts as 0, and so does one whose end has passed, since a negative
  // difference is raised to 0.
  const remaining = () => (available ? Math.max(0, getCompareTime(trial_ends_at)) : 0);
  const [seconds, setSeconds] = useState(remaining);
  // Hands over the function, not its result: React calls it as an updater, so the time is measured
  // at the tick.
  useInterval(() => setSeconds(remaining), MINUTE);
  return (
    <Tappable
      onPress={async () => (await catalog()).buyMatchTrialPremium(navigator)}
      style={styles.row}
    >
      <Text style={textStyles.small}>{Strings.partyView_matchTicketTimeLimitHint}</Text>
      <Text style={textStyles.strong}>{getTimePeriodDetailText(seconds)}</Text>
    </Tappable>
  );
}

const { space, touch } = getTheme();
const styles = StyleSheet.create({
  row: {
    minHeight: touch,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
  },
});
