/*
 * Covers the screen with a dark layer on which a beam lights up and the member's face rises into
 * it. Two curves turn a moment into styles for `Course`, and a timer of the same length then
 * closes the layer and shows the dialog.
 */
import { Image, StyleSheet, View } from 'react-native';
import { useInterval } from '@/core/useInterval';
import { Course } from '@/platform/course';
import type { Navigator } from '@/platform/navigator/types';
import { ImageAssets } from '@/ui/images';
import { spotlightPanel } from '../state/spotlightPanel';
import { SpotlightFace } from './SpotlightFace';
import { SpotlightPurchasedDialog } from './SpotlightPurchasedDialog';

/**
 * Shared by both animations and the timer. Separate lengths could cut the animation short or leave
 * it standing.
 */
const MS = 1_800;

/**
 * Progress from `from` to `to`, held between 0 and 1: `upTo(0.2, 0.14, 0.3)` is 0.06 / 0.16 =
 * 0.375.
 */
const upTo = (moment: number, from: number, to: number) =>
  Math.min(1, Math.max(0, (moment - from) / (to - from)));
/** The lamp flickers once before it burns. */
const shining = (moment: number) => ({
  opacity: moment < 0.08 ? moment * 8 : moment < 0.14 ? 0.1 : upTo(moment, 0.14, 0.3),
});
/**
 * Halfway, at 0.375, `come` is 0.5: half opaque, scaled to 0.85 and 20 below its place. From 0.5
 * on it stands still.
 */
const stepping = (moment: number) => {
  const come = upTo(moment, 0.25, 0.5);
  return { opacity: come, scale: 0.7 + 0.3 * come, translateY: 40 * (1 - come) };
};

/** The light goes on above the member. Then they are told what that means. */
export function SpotlightLight({ navigator }: { navigator: Navigator }) {
  useInterval(() => {
    // Clearing the state makes `SpotlightLayer` render nothing, which takes this view away. The
    // dialog depends only on the navigator, so it outlives the view.
    spotlightPanel.set(undefined);
    SpotlightPurchasedDialog.show(navigator);
  }, MS);
  return (
    <View aria-hidden style={styles.night}>
      <Course at={shining} ms={MS} still={1} style={styles.beam}>
        <Image source={ImageAssets.img_light} resizeMode="stretch" style={styles.light} />
      </Course>
      <Course at={stepping} ms={MS} still={1}>
        <SpotlightFace isOn />
      </Course>
    </View>
  );
}

const styles = StyleSheet.create({
  night: {
    ...StyleSheet.absoluteFill,
    zIndex: 500,
    elevation: 500,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(5,4,8,0.86)',
  },
  beam: { ...StyleSheet.absoluteFill, bottom: '30%' },
  light: { width: '100%', height: '100%' },
});
