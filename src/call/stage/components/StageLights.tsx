/*
 * Lights the stage with soft gradients that fade in and out by scene, and adds two expanding rings
 * as a flash. All sizes are multiples of `reach`.
 */
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { Course } from '@/platform/course';
import { Glide } from '@/platform/glide';
import { gradientGround } from '@/ui/gradientGround';
import { along, middle } from '../along';
import type { SceneName } from '../scenes';

/** The background light: warm until they part. */
export const Lights = ({ scene, reach }: { scene: SceneName; reach: number }) => (
  <>
    <View style={[middle(reach * 6.4), dusk]} />
    <Glow isOn={scene !== 'parted' && scene !== 'refused'} light={warm} size={reach * 4.4} />
    <Glow isOn={scene === 'friends'} light={joy} size={reach * 5} />
  </>
);

/**
 * Stays mounted when off, so that a change of scene fades the light instead of cutting it. Among
 * friends the warm and the joyful light are both on.
 */
const Glow = ({ isOn, light, size }: { isOn: boolean; light: ViewStyle; size: number }) => (
  <Glide to={{ opacity: isOn ? 1 : 0 }} ms={900} style={[middle(size), light]} />
);

/** A flash when the talk begins. */
export const Bloom = ({ reach }: { reach: number }) =>
  [0, 0.11].map((late) => (
    <Course
      key={late}
      at={(moment) => ({ opacity: bright(moment - late), scale: wide(moment - late) })}
      ms={1_450}
      still={1}
      style={[middle(reach * 3), styles.bloom]}
    />
  ));

/**
 * Ends at 0.89 because the second ring runs 0.11 late: it reaches 0 exactly at moment 1, which
 * also leaves the still frame empty.
 */
const bright = along([0, 0], [0.1, 0.9], [0.89, 0]);
const wide = along([0, 0.2], [0.89, 1.3]);

/**
 * The last stop of each gradient is transparent, so the light thins out before its square box
 * ends.
 */
const dusk = gradientGround('radial-gradient(circle, #8A3FA05C, #6F3A8A33 40%, #3A2A6A00 68%)');
const warm = gradientGround('radial-gradient(circle, #FF9F7066, #F0476C3D 32%, #8A3FA000 66%)');
const joy = gradientGround('radial-gradient(circle, #FFD9B08C, #FF6BA052 34%, #8A3FA000 68%)');

const styles = StyleSheet.create({
  bloom: { borderRadius: 999, borderWidth: 3, borderColor: '#FFE3C7' },
});
