/*
 * Gives the host a sideways row of buttons for event effects. One opens the panel of backgrounds,
 * once the event effects have some to choose from; the others play animations, each with its
 * gift's name and the plays left. Two parts of the room feed it: eventEffects for the backgrounds,
 * animations for the rest.
 */
import { Image, StyleSheet, Text } from 'react-native';
import { session } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { SidewaysScroll } from '@/ui/SidewaysScroll';
import { sideways } from '@/ui/sideways';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { useRoom } from '../room/useRoom';

/** The host's effects in an event: another background, or an animation earned by gifts. */
export default function StreamerEffectBar() {
  const { isHost, animations, eventEffects, panels } = useRoom();
  const { streamerAnimation, plays } = animations.use();
  // This is the list that createEventEffects fills when gifts reach a background. The button
  // brings the panel back after the host has closed it.
  const hasGrounds = eventEffects.usePart(({ backgroundSelect }) => backgroundSelect.length > 0);
  const offered = streamerAnimation.filter(({ disable }) => !disable);
  // The hooks above run for guests too, because React needs the same hooks in each render. An
  // animation without plays still keeps the bar visible; a disabled one doesn't.
  if (!isHost || (!hasGrounds && offered.length === 0)) return null;
  const { background_effect_icon_text = '' } = session.config ?? {};
  return (
    <SidewaysScroll style={styles.view} contentContainerStyle={styles.row}>
      {hasGrounds && (
        <Tappable
          onPress={() => panels.showPanel('backgroundEffect', {})}
          style={[sideways.part, styles.pill]}
        >
          <Text style={[textStyles.small, styles.words]}>
            {background_effect_icon_text} {Strings.backgroundEffect}
          </Text>
        </Tappable>
      )}
      {offered.map((animation) => {
        const { event, simulation_gift } = animation;
        // An event without an entry counts as 0 plays: its button reads x0, is paler and can't be
        // pressed. With a count of 2 it reads x2 and a press hands the whole animation to play.
        const { count = 0 } = plays[event] ?? {};
        return (
          <Tappable
            key={event}
            disabled={count < 1}
            onPress={() => animations.play(animation)}
            style={[sideways.part, styles.pill, count < 1 && styles.none]}
          >
            {simulation_gift.image && (
              <Image source={{ uri: simulation_gift.image }} style={styles.picture} />
            )}
            <Text style={[textStyles.small, styles.words]}>
              {simulation_gift.gift_name} x{count}
            </Text>
          </Tappable>
        );
      })}
    </SidewaysScroll>
  );
}

const { olNight, radius, space, touch } = getTheme();
const styles = StyleSheet.create({
  view: { flexGrow: 0 },
  row: { flexGrow: 1, gap: space.s, paddingHorizontal: space.m, paddingVertical: space.xs },
  pill: {
    minHeight: touch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.m,
    borderRadius: radius.round,
    backgroundColor: 'white',
  },
  none: { backgroundColor: 'rgba(255,255,255,0.6)' },
  picture: { width: 18, height: 18 },
  words: { color: olNight, fontWeight: '600' },
});
