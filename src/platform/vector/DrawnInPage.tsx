import type { AnimationItem, LottiePlayer } from 'lottie-web';
import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';
import { elementOf } from '../elementOf';
import { movementWanted } from '../movement';
import { speedFor, type VectorAnimationProps, type VectorDocument } from './types';

/** This build of the player has no expressions, so no code in a file is ever run. */
export const player = () =>
  import('lottie-web/build/player/lottie_light') as Promise<{ default: LottiePlayer }>;

/** The player modifies its document. */
const copyOf = (document: VectorDocument): VectorDocument => JSON.parse(JSON.stringify(document));

/** Draws in the page, where fonts and pictures work. Members who want no movement see the last frame. */
export function DrawnInPage({
  document,
  loops = false,
  progress,
  ms,
  onFinish,
  fit = 'contain',
  style,
}: VectorAnimationProps) {
  const view = useRef<View>(null);
  const animation = useRef<AnimationItem>(undefined);
  const finish = useEffectEvent(() => onFinish?.());
  const stand = useEffectEvent((item: AnimationItem) => {
    const isStill = progress !== undefined || !movementWanted();
    if (isStill) item.goToAndStop((progress ?? 0.999) * item.totalFrames, true);
    else item.play();
  });

  useEffect(() => {
    let isGone = false;
    void player().then(({ default: { loadAnimation } }) => {
      if (isGone) return;
      const item = loadAnimation({
        container: elementOf(view.current),
        renderer: 'svg',
        loop: loops,
        autoplay: false,
        animationData: copyOf(document),
        rendererSettings: {
          preserveAspectRatio: fit === 'cover' ? 'xMidYMid slice' : 'xMidYMid meet',
        },
      });
      animation.current = item;
      item.setSpeed(speedFor(document, ms));
      // Frames between the original ones would cost as much, without a visible difference.
      item.setSubframe(false);
      item.addEventListener('complete', finish);
      stand(item);
    });
    return () => {
      isGone = true;
      animation.current?.destroy();
      animation.current = undefined;
    };
  }, [document, loops, fit, ms]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the effect reads the newest progress
  useEffect(() => {
    if (animation.current) stand(animation.current);
  }, [progress]);

  return <View ref={view} aria-hidden style={[{ pointerEvents: 'none' }, style]} />;
}
