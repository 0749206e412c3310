import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';

interface TimeRingProps {
  size: number;
  /** The remaining share, from 1 to 0. */
  left: number;
  colour: string;
  width?: number;
}

/** Time running out clockwise. Readers use the numbers beside. */
export function TimeRing({ size, left, colour, width = 5 }: TimeRingProps) {
  // The drawing's edges may fall between two pixels, and would cut the ring flat.
  const radius = (size - width) / 2 - 1;
  const round = 2 * Math.PI * radius;
  const line = { cx: size / 2, cy: size / 2, r: radius, fill: 'none', strokeWidth: width };
  return (
    <View aria-hidden style={StyleSheet.absoluteFill}>
      <Svg width={size} height={size}>
        <Circle {...line} stroke="rgba(255,235,220,0.12)" />
        <Circle
          {...line}
          stroke={colour}
          strokeLinecap="round"
          strokeDasharray={`${round} ${round}`}
          strokeDashoffset={-round * (1 - left)}
          transform={`rotate(-90 ${size / 2} ${size / 2})`}
        />
      </Svg>
    </View>
  );
}
