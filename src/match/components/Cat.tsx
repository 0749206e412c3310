import { useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { useTurns } from '@/core/useTurns';
import { Loop } from '@/platform/loop';
import { Entering } from '@/ui/dialogs/Entrance';
import { ImageAssets, type PictureName } from '@/ui/images';
import { Tappable } from '@/ui/Tappable';
import type { Scene } from './scene';

interface CatProps extends Scene {
  /** In the ghost theme the cat changes its pose. */
  isGhostNight?: boolean;
  /** Missing while no search can begin. */
  onPress?: () => void;
}

const acts: readonly PictureName[] = [
  'img_match_cat',
  'img_match_cat_upset',
  'img_match_cat',
  'img_match_cat_sleep',
];
const ACT_MS = 5_000;
const jump = { animate: { translateY: -14, scale: 0.94 }, duration: 500 };

/** The cat in the middle of the faces; a tap starts the search. */
export function Cat({ middle, reach, isGhostNight, onPress }: CatProps) {
  const height = Math.min(176, reach * 0.9);
  const [act, setAct] = useState(0);
  useTurns(setAct, isGhostNight ? ACT_MS : undefined);
  const picture = (isGhostNight && acts[act % acts.length]) || 'img_match_cat';
  return (
    <Tappable
      // Screen readers have the button below.
      aria-hidden
      tabIndex={-1}
      disabled={!onPress}
      onPress={onPress}
      style={[styles.cat, { top: middle - height / 2 }]}
    >
      {isGhostNight && <Image source={ImageAssets.img_ghost_deco} style={styles.ghosts} />}
      <Loop
        from={{ scaleY: 0.985, translateY: 1 }}
        to={{ scaleY: 1.02, translateY: -2 }}
        ms={1_900}
        swings
      >
        <Entering key={picture} entrance={jump} settles>
          <Image source={ImageAssets[picture]} style={{ width: height * 1.25, height }} />
        </Entering>
      </Loop>
    </Tappable>
  );
}

const styles = StyleSheet.create({
  cat: { position: 'absolute', alignSelf: 'center' },
  ghosts: { position: 'absolute', alignSelf: 'center', bottom: 0, width: 240, height: 140 },
});
