/*
 * Veils its parent and draws a disc that fills clockwise from the top like a pie. The pie is a
 * single circle with a very thick, dashed stroke. Screen readers get the percentage from the outer
 * view, since the drawing itself is hidden from them.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { readAsOne } from '@/platform/spoken';

const SIZE = 50;
/** With this radius the line fills the whole disc. */
const RADIUS = SIZE / 4;
/**
 * The length of the line, about 78.5. At a progress of 0.25 the dash is 19.6 long, a quarter of
 * the disc, and the gap of a full round keeps a second dash from starting.
 */
const ROUND = 2 * Math.PI * RADIUS;

interface PercentProgressProps {
  isVisible: boolean;
  /** From 0 to 1. */
  progress: number;
}

/** The progress of an upload. */
export function PercentProgress({ isVisible, progress }: PercentProgressProps) {
  if (!isVisible) return null;
  // Spoken values are whole percentages, so 0.256 is read as 26. The rotation by -90 degrees moves
  // the start of the line from the right to the top.
  return (
    <View
      {...readAsOne}
      role="progressbar"
      aria-label={Strings.starEditView_uploading}
      aria-valuenow={Math.round(progress * 100)}
      aria-valuemin={0}
      aria-valuemax={100}
      style={styles.layer}
    >
      <Svg aria-hidden width={SIZE} height={SIZE} viewBox={`0 0 ${SIZE} ${SIZE}`}>
        <Circle cx={SIZE / 2} cy={SIZE / 2} r={SIZE / 2} fill="rgba(255,255,255,0.24)" />
        <Circle
          cx={SIZE / 2}
          cy={SIZE / 2}
          r={RADIUS}
          fill="none"
          stroke="white"
          strokeWidth={2 * RADIUS}
          strokeDasharray={`${ROUND * progress} ${ROUND}`}
          transform={`rotate(-90 ${SIZE / 2} ${SIZE / 2})`}
        />
      </Svg>
    </View>
  );
}

const { surface } = getTheme();
const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: surface.veil,
  },
});
