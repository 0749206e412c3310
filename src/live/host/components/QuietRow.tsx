/*
 * Fills the head's line with up to three small items when there is nothing more urgent. Everything
 * comes from useFacts in its given order, except the running time, which hosts see first.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { secondToHourFormatter } from '@/core/time/clockTexts';
import { textStyles } from '@/ui/textStyles';
import { useRoom } from '../../room/useRoom';
import { useFacts } from '../state/useFacts';
import { Tag } from './Tag';

/** More would be ignored. */
const MOST = 3;

/** The first facts about the room, small and in one row. Hosts see the time in place of their topic. */
export function QuietRow() {
  const { isHost } = useRoom();
  // The first fact is dropped by its position, before the empty ones are removed. The other way
  // round, a host without a topic would lose the next fact instead.
  const facts = useFacts()
    .slice(isHost ? 1 : 0)
    .filter(({ value }) => value);
  return (
    <View style={styles.row}>
      {isHost && <StreamingTime />}
      {facts.slice(0, isHost ? MOST - 1 : MOST).map((fact) => (
        <Tag key={fact.icon} {...fact} />
      ))}
    </View>
  );
}

function StreamingTime() {
  const { clock, missions } = useRoom();
  const seconds = clock.usePart((now) => now.seconds);
  // The clock covers the current stretch only, so 3600 earlier seconds and 125 now are shown as
  // the time for 3725.
  const earlier = missions.tally.usePart(({ earlierSeconds }) => earlierSeconds);
  return (
    <Text style={[textStyles.caption, styles.time]}>
      {secondToHourFormatter(earlier + seconds)}
    </Text>
  );
}

const { space, text } = getTheme();
const styles = StyleSheet.create({
  row: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingStart: space.m,
  },
  time: { marginEnd: space.xs, color: text.strong, fontVariant: ['tabular-nums'] },
});
