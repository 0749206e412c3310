/*
 * Shows the time left of the running spotlight as text and as a bar that fills up. Both come from
 * one number of seconds, counted down to the spotlight's end, so they can't drift apart.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { secondFormatter } from '@/core/time/clockTexts';
import { useSecondsLeft } from '@/core/useSecondsLeft';
import { Strings } from '@/i18n/Strings';
import { gradientGround } from '@/ui/gradientGround';
import { textStyles } from '@/ui/textStyles';
import { getSpotlightEndTime, getTotalTime } from '../state/spotlight';

/** How long the spotlight still runs. */
export function SpotlightCountdownView() {
  const seconds = useSecondsLeft(getSpotlightEndTime());
  // The share that has passed. The total is in minutes, hence the 60: with a total of 30 and 450
  // seconds left, 1 - 450 / 1800 = 0.75, a bar of 75%. The lower bound keeps the width from going
  // negative when more time is left than the total.
  const done = Math.max(0, 1 - seconds / (getTotalTime() * 60));
  return (
    <View style={styles.view}>
      <Text style={textStyles.large}>
        {Strings.formatString(Strings.spotlighting_panel_countdown, secondFormatter(seconds))}
      </Text>
      <View aria-hidden style={styles.track}>
        <View style={[styles.bar, { width: `${done * 100}%` }]} />
      </View>
      <Text style={[textStyles.body, styles.text]}>{Strings.spotlighting_panel_desc}</Text>
    </View>
  );
}

const { space, radius, surface } = getTheme();
const styles = StyleSheet.create({
  view: { alignItems: 'center', gap: space.m },
  track: {
    alignSelf: 'stretch',
    height: 6,
    overflow: 'hidden',
    borderRadius: radius.round,
    backgroundColor: surface.fill,
  },
  bar: {
    height: '100%',
    borderRadius: radius.round,
    ...gradientGround('linear-gradient(90deg, #FFC08F, #FF7A3D)'),
  },
  text: { textAlign: 'center' },
});
