/*
 * Draws the toast that `handleShowAppHint` puts into the room's `hint` slice and clears again
 * after its timeout. The room mounts it twice, among the conversation and above the sheets, and
 * both copies read the same hint and the same open panel. Each works out for itself whether it is
 * its turn, so that a hint shows in one of them.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme, ww } from '@/core/Theme';
import { Status } from '@/platform/spoken';
import { Entering, growing } from '@/ui/dialogs/Entrance';
import { Icon } from '@/ui/Icon';
import { textStyles } from '@/ui/textStyles';
import { isLow } from '../../state/lowScreen';
import { useRoom } from '../useRoom';

/** A few words for a moment, in the room itself, or above the sheet that is open there. */
export function RoomHint({ place }: { place: 'room' | 'sheet' }) {
  const { hint, panels } = useRoom();
  const shown = hint.usePart((state) => state.shown);
  const panel = panels.use();
  // Beside a game the conversation goes on, where there is room for it.
  const isInRoom = !panel || (panel.name === 'games' && !isLow);
  // With a panel open that is no game, `isInRoom` is false: the `room` copy compares false with
  // true and draws nothing, the `sheet` copy compares false with false and goes on. This return
  // has to stay below the hooks, which must run on every render.
  if (!shown || isInRoom !== (place === 'room')) return null;
  const { icon, title, text } = shown;
  return (
    <Status words={[title, text]} style={styles.place}>
      <Entering entrance={growing} settles style={styles.card}>
        {icon && <Icon name={icon} size={20} />}
        <View style={styles.words}>
          {title && <Text style={textStyles.strong}>{title}</Text>}
          {text && <Text style={[textStyles.small, styles.text]}>{text}</Text>}
        </View>
      </Entering>
    </Status>
  );
}

const { surface, space, radius, text: colours } = getTheme();
/**
 * The card's greatest width leaves out the padding of `place` on both sides, so long words wrap
 * within the screen.
 */
const styles = StyleSheet.create({
  place: {
    alignItems: 'flex-start',
    paddingHorizontal: space.m,
    paddingBottom: space.xs,
    pointerEvents: 'none',
  },
  card: {
    maxWidth: ww - 2 * space.m,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingVertical: 6,
    paddingHorizontal: space.m,
    borderRadius: radius.l,
    backgroundColor: surface.high,
  },
  words: { flexShrink: 1 },
  text: { lineHeight: 18, color: colours.strong },
});
