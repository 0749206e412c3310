/*
 * Slides in a pill with two lines of text in a window one line high, then glides from the rank to
 * the distance. The store's value decides when the hint leaves, while a lingering copy keeps the
 * words on screen during the slide out. A press hides the hint, reports the button and opens the
 * ranking panel.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { OrlemLiveViewBtn } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import { Glide } from '@/platform/glide';
import { rest } from '@/platform/movement/Pose';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { useButtonReport } from '../room/useButtonReport';
import { useRoom } from '../room/useRoom';
import { SLIDE_MS, SlideIn } from './components/SlideIn';
import { useLingering } from './state/useLingering';

const TURN_MS = 500;
const TURN_AFTER_MS = 2_000;

/** The host's new rank in this hour, and the distance to the next. A press opens the ranking. */
export default function HourlyHint() {
  const { hourlyHint, panels } = useRoom();
  const report = useButtonReport();
  const { shown } = hourlyHint.use();
  // Outlives the shown value by the length of the slide; returning on that value instead would cut
  // the movement off.
  const ranking = useLingering(shown, SLIDE_MS);
  if (!ranking) return null;
  const { current_ranking = 0, diff = 0, next_diff = 0 } = ranking;
  // Rank 1 has nobody above, so it shows the lead from next_diff; rank 4 with a diff of 120 shows
  // the gap of 120. A missing rank counts as 0 and takes the gap too.
  const lines = [
    Strings.formatString(Strings.hourlyPlace, current_ranking),
    current_ranking === 1
      ? Strings.formatString(Strings.hourlyLead, next_diff)
      : Strings.formatString(Strings.hourlyGap, diff),
  ];
  function open() {
    hourlyHint.hide();
    report(OrlemLiveViewBtn.ClickLiveHourlyLeaderboardHint);
    panels.showPanel('hourRank', {});
  }
  return (
    <SlideIn isLeaving={!shown}>
      <Tappable aria-label={lines.join(' ')} onPress={open} style={styles.place}>
        <LinearGradient
          colors={ground}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={styles.pill}
        >
          <Glide from={rest} to={{ translateY: -LINE }} ms={TURN_MS} delay={TURN_AFTER_MS}>
            {lines.map((line) => (
              <View key={line} style={styles.line}>
                <Text numberOfLines={1} style={[textStyles.caption, styles.words]}>
                  {line}
                </Text>
              </View>
            ))}
          </Glide>
        </LinearGradient>
      </Tappable>
    </SlideIn>
  );
}

/**
 * Height of the pill and of each line, and the distance of the glide. The three must stay equal,
 * or parts of both lines would show at rest.
 */
const LINE = 28;
const ground = ['#5B2BB8', '#8A3FA0'] as const;
const { radius, space, touch } = getTheme();
const styles = StyleSheet.create({
  place: { minHeight: touch, justifyContent: 'center', paddingStart: space.m },
  pill: {
    height: LINE,
    overflow: 'hidden',
    paddingHorizontal: space.m,
    borderRadius: radius.round,
  },
  line: { height: LINE, justifyContent: 'center' },
  words: { color: 'white', fontWeight: '600' },
});
