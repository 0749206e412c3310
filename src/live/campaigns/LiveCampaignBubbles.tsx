/*
 * Shows one of the room's offers at a time in the tray and moves on with the room's clock. The
 * clock's seconds give a turn, the turn picks a bubble from useBubbles, and that bubble supplies
 * the label, text, picture and press. Dots below mark which one is showing when there are several.
 */
import { Image, StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Entering, type Entrance } from '@/ui/dialogs/Entrance';
import { useRoom } from '../room/useRoom';
import { isModest } from '../state/lowScreen';
import { useBubbles } from './state/useBubbles';
import { TrayItem } from './TrayItem';

const TURN_SECONDS = 5;

/** The room's offers, taking turns in one small place. */
export default function LiveCampaignBubbles() {
  const bubbles = useBubbles();
  const { clock, redEnvelopes } = useRoom();
  // Seconds 0 to 4 give turn 0 and 5 to 9 give turn 1, so this value changes only once in five
  // seconds.
  const turn = clock.usePart(({ seconds }) => Math.floor(seconds / TURN_SECONDS));
  // With three bubbles, turn 7 shows index 1. With none, the remainder is NaN, nothing is found,
  // and the check below returns null.
  const shown = bubbles[turn % bubbles.length];
  const text = clock.usePart(() => shown?.text?.());
  const hasEnvelope = redEnvelopes.shown.usePart(({ current, counting }) =>
    Boolean(current ?? counting),
  );
  // On these screens there is room for only two items.
  if (!shown || (isModest && hasEnvelope)) return null;
  // The key goes to Entering, so each new offer mounts afresh and fades in.
  const { key, label, picture, onPress } = shown;
  return (
    <View style={styles.place}>
      <Entering key={key} entrance={appearing}>
        <TrayItem label={label} text={text} onPress={onPress}>
          <Image source={picture} style={styles.picture} />
        </TrayItem>
      </Entering>
      {bubbles.length > 1 && (
        <View aria-hidden style={styles.dots}>
          {bubbles.map((bubble) => (
            <View key={bubble.key} style={[styles.dot, bubble === shown && styles.current]} />
          ))}
        </View>
      )}
    </View>
  );
}

const { radius, motion } = getTheme();
const appearing: Entrance = { animate: { opacity: 0 }, duration: motion.calm };
const styles = StyleSheet.create({
  place: { alignItems: 'center', gap: 4 },
  picture: { width: 44, height: 44 },
  dots: { flexDirection: 'row', gap: 4 },
  dot: {
    width: 4,
    height: 4,
    borderRadius: radius.round,
    backgroundColor: 'rgba(255,255,255,0.3)',
  },
  current: { backgroundColor: 'white' },
});
