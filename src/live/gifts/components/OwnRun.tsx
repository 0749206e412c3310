/*
 * Shows the picture and count of the member's own run of gifts, and passes the same as words to
 * `Status`. Without such a run it draws nothing.
 */
import { Image, StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Status } from '@/platform/spoken';
import { Entering, growing } from '@/ui/dialogs/Entrance';
import { textStyles } from '@/ui/textStyles';
import { useRoom } from '../../room/useRoom';

/** The member's current gift and its count. The sheet covers the place where others read it. */
export function OwnRun() {
  // Entries can be empty, hence `one?.`. If several are the member's own, the first one counts.
  const run = useRoom()
    .giftBoom.use()
    .find((one) => one?.isOwn);
  if (!run) return null;
  // The count is also the key below, so each new count mounts the element again and repeats its
  // entrance.
  const { count, message } = run;
  // `Object` turns a missing gift into an empty object, which keeps the destructuring from
  // throwing.
  const { gift_name, image } = Object(message.gift);
  return (
    <Status words={`${gift_name} x${count}`}>
      <Entering key={count} entrance={growing} settles style={styles.run}>
        <Image source={{ uri: image }} style={styles.gift} />
        <Text style={[textStyles.strong, styles.count]}>x{count}</Text>
      </Entering>
    </Status>
  );
}

const styles = StyleSheet.create({
  run: { flexDirection: 'row', alignItems: 'center', gap: getTheme().space.xs },
  gift: { width: 28, height: 28 },
  count: { color: '#FFD98A' },
});
