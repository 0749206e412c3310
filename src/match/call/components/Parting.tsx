/*
 * Draws one heart as two clipped halves that fade in, then drift apart, tilt and sink as the
 * shared way runs from 0 to 1. It holds no state and starts no animation: whoever owns the way
 * drives it.
 */
import { Animated, StyleSheet, View } from 'react-native';
import { isRightToLeft } from '@/platform/lang';
import { Icon } from '@/ui/Icon';
import { along, type Way } from './along';

/** A heart comes apart softly. */
export function Parting({ way }: { way: Way }) {
  // Start margins mirror by themselves in right-to-left layouts but translateX and rotate do not,
  // so this sign keeps each half moving outwards: the start half goes to -26, or to 26 when
  // mirrored.
  const direction = isRightToLeft() ? -1 : 1;
  // Each half is a window 60 wide on an icon 120 wide; the second pulls its icon back by 60 to
  // show the other part.
  return ([-1, 1] as const).map((side) => (
    <Animated.View
      key={side}
      style={[
        styles.half,
        side < 0 && { marginStart: -BROKEN / 2 },
        {
          opacity: along(way, [0, 0], [0.1, 1], [0.6, 1], [1, 0.25]),
          transform: [
            { translateX: along(way, [0.25, 0], [0.7, 26 * side * direction]) },
            { translateY: along(way, [0.25, 0], [1, 40]) },
            {
              rotate: way.interpolate({
                inputRange: [0.25, 0.7],
                outputRange: ['0deg', `${14 * side * direction}deg`],
                extrapolate: 'clamp',
              }),
            },
          ],
        },
      ]}
    >
      <View style={side > 0 && { marginStart: -BROKEN / 2 }}>
        <Icon name="icon_heart" size={BROKEN} color="#8F7FA8" />
      </View>
    </Animated.View>
  ));
}

const BROKEN = 120;
const styles = StyleSheet.create({
  half: {
    position: 'absolute',
    top: '50%',
    start: '50%',
    width: BROKEN / 2,
    height: BROKEN,
    marginTop: -BROKEN / 2,
    overflow: 'hidden',
  },
});
