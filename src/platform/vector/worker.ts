import type { AnimationItem, LottiePlayer } from 'lottie-web';
import type { VectorAnimationProps, VectorDocument } from './types';

/** What is to be played, and where. */
export interface Scene extends Required<Pick<VectorAnimationProps, 'loops' | 'fit'>> {
  canvas: OffscreenCanvas;
  document: VectorDocument;
  speed: number;
}

/** The player looks around in its page as soon as it is read, and a worker has none. */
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
/** This build knows no expressions: whatever a file holds, none of it is run. */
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
  // Pictures between those that were drawn would cost as much, and nobody misses them.
  item.setSubframe(false);
  item.addEventListener('complete', () => postMessage('complete'));
});
postMessage('ready');
