import type { AnimationItem, LottiePlayer } from 'lottie-web';
import type { VectorAnimationProps, VectorDocument } from './types';

/** The animation to play, and its canvas. */
export interface Scene extends Required<Pick<VectorAnimationProps, 'loops' | 'fit'>> {
  canvas: OffscreenCanvas;
  document: VectorDocument;
  speed: number;
}

/** The player needs a page when it loads, which a worker lacks: these stand for it. */
const nothing = () => [];
const element = { style: {}, setAttribute() {}, appendChild() {} };
const page = {
  readyState: 'complete',
  getElementsByTagName: nothing,
  getElementsByClassName: nothing,
  createElementNS: () => element,
  createElement: (tag: string) => (tag === 'canvas' ? new OffscreenCanvas(1, 1) : element),
};
Object.assign(globalThis, { window: globalThis, document: page });
/** This build has no expressions, so no code in a file is ever run. */
const { loadAnimation }: LottiePlayer = require('lottie-web/build/player/lottie_light_canvas');

addEventListener('message', ({ data }: MessageEvent<Scene>) => {
  const { canvas, document, speed, loops, fit } = data;
  const settings = {
    renderer: 'canvas',
    loop: loops,
    animationData: document,
    rendererSettings: {
      context: canvas.getContext('2d'),
      clearCanvas: true,
      preserveAspectRatio: fit === 'cover' ? 'xMidYMid slice' : 'xMidYMid meet',
    },
  };
  const item: AnimationItem = loadAnimation(settings as never);
  item.setSpeed(speed);
  // Frames between the original ones would cost as much, without a visible difference.
  item.setSubframe(false);
  item.addEventListener('complete', () => postMessage('complete'));
});
postMessage('ready');
