/*
 * Shows a host's face and name with a message, and optionally a hint and a running countdown. The
 * countdown is a component of its own, so its clock exists only when seconds is given and not 0.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { serviceNow } from '@/core/time/serviceClock';
import { useSecondsLeft } from '@/core/useSecondsLeft';
import { Avatar } from '@/ui/Avatar';
import { textStyles } from '@/ui/textStyles';
import type { Contestant } from '../state/Contest';
import { faceOfContestant } from '../state/faceOfContestant';

interface PKInvitationCardProps {
  host: Contestant;
  text: string;
  hint?: string;
  /** The seconds left to answer. */
  seconds?: number;
}

/** The other host, with a message about them. */
export const PKInvitationCard = ({ host, text, hint, seconds }: PKInvitationCardProps) => (
  <View style={styles.card}>
    <Avatar source={faceOfContestant(host)} size={88} />
    <Text numberOfLines={1} style={textStyles.strong}>
      {host.name}
    </Text>
    <Text style={[textStyles.body, styles.text]}>{text}</Text>
    {hint && <Text style={[textStyles.small, styles.text]}>{hint}</Text>}
    {Boolean(seconds) && <Countdown seconds={seconds ?? 0} />}
  </View>
);

function Countdown({ seconds }: { seconds: number }) {
  // The end is fixed on the first render, so later renders don't restart the clock, and neither
  // does a new seconds value. With 10 seconds at a service time of 50,000 ms, it ends at 60,000
  // ms.
  const [endsAt] = useState(() => serviceNow() + seconds * 1000);
  return <Text style={styles.seconds}>{useSecondsLeft(endsAt)}s</Text>;
}

const { space, type } = getTheme();
const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.xl,
    paddingTop: space.l,
    paddingBottom: space.xl,
  },
  text: { textAlign: 'center' },
  seconds: {
    fontSize: type.display,
    fontWeight: '300',
    color: 'white',
    fontVariant: ['tabular-nums'],
  },
});
