/*
 * Shows a scrolling strip of ready phrases to guests who haven't spoken yet, while the scene is
 * the seats. A press hands the phrase straight to input.say, past the text field, so a draft there
 * stays as it is. If the message is accepted, say sets hasSpoken, which this component watches,
 * and the strip goes away; a refused one leaves it.
 */
import { ScrollView, StyleSheet, Text } from 'react-native';
import { getIceBreakers } from '@/core/config/liveRooms';
import { getTheme } from '@/core/Theme';
import { oneStop } from '@/platform/focus';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { useRoom } from '../../room/useRoom';
import { useScene } from '../../room/useScene';
import { isModest } from '../../state/lowScreen';
import { hasSpoken } from '../state/spoken';

/** Suggested first words for silent guests. Shown before the room opens, so that nothing moves later. */
export function IceBreakers() {
  const { isHost, isRoyal, about, input, monster } = useRoom();
  const { phase, regionId } = about.use();
  const isOver = hasSpoken.use();
  const scene = useScene();
  const isMonsterHere = monster.useIsHere();
  // While entering, the chips already take up their space but are disabled; they can be pressed
  // once the phase is open.
  const isThere = phase === 'open' || phase === 'entering';
  if (isHost || isRoyal || isOver || !isThere || scene !== 'seats') return null;
  if (isModest && isMonsterHere) return null;
  return (
    <ScrollView
      {...oneStop}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.row}
    >
      {getIceBreakers(regionId).map((text) => (
        <Tappable
          key={text}
          disabled={phase !== 'open'}
          onPress={() => input.say(text)}
          style={styles.place}
        >
          <Text style={[textStyles.small, styles.chip]}>{text}</Text>
        </Tappable>
      ))}
    </ScrollView>
  );
}

const { space, radius, surface, touch, text: colours } = getTheme();
/**
 * A ScrollView grows by default; flexGrow 0 keeps the strip as high as its chips.
 */
const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  row: { gap: space.s, paddingHorizontal: space.m, paddingVertical: 2 },
  place: { height: touch, justifyContent: 'center' },
  chip: {
    overflow: 'hidden',
    paddingHorizontal: space.m,
    paddingVertical: 6,
    borderRadius: radius.round,
    backgroundColor: surface.fill,
    color: colours.normal,
  },
});
