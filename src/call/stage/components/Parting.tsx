/*
 * Shows one heart icon through two clips of half its width, which drift apart, tilt and sink while
 * they fade.
 */
import { StyleSheet, View } from 'react-native';
import { Course } from '@/platform/course';
import { isRightToLeft } from '@/platform/lang';
import { Icon } from '@/ui/Icon';
import { along } from '../along';

/**
 * Ends at 0, so the still frame at 1 shows nothing.
 */
const seen = along([0, 0], [0.1, 1], [0.6, 1], [1, 0]);
const gap = along([0.25, 0], [0.7, 26]);
const fall = along([0.25, 0], [1, 40]);
const tilt = along([0.25, 0], [0.7, 14]);

/** A heart that breaks in two. */
export function Parting() {
  // The halves change places from right to left, so their offsets and tilts must turn as well, or
  // they would cross.
  const direction = isRightToLeft() ? -1 : 1;
  return ([-1, 1] as const).map((side) => (
    <Course
      key={side}
      ms={2_500}
      still={1}
      at={(moment) => ({
        opacity: seen(moment),
        translateX: gap(moment) * side * direction,
        translateY: fall(moment),
        rotate: tilt(moment) * side * direction,
      })}
      style={[styles.half, side < 0 && { marginStart: -BROKEN / 2 }]}
    >
      <View style={side > 0 && { marginStart: -BROKEN / 2 }}>
        <Icon name="icon_heart" size={BROKEN} color="#8F7FA8" />
      </View>
    </Course>
  ));
}

/**
 * Each clip is 60 wide; the second shifts its icon back by 60 to show the other half.
 */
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
