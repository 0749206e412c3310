/*
 * Plays a vector animation on a canvas that a worker draws, which keeps the drawing off the page's
 * own thread. `readyApart` keeps one started worker in `next`; a mounted component takes it, sends
 * it the scene and terminates it at the end. Messages from the worker have two meanings in turn:
 * the first says that it is ready, and after the scene is sent, one means that the animation has
 * finished.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';
import { elementOf } from '../elementOf';
import { speedFor, type VectorAnimationProps, type VectorDocument } from './types';
import type { Scene } from './worker';

/** Features that don't work in a worker: text, pictures, masks and effects. */
const inPageOnly = /"ty":[25]\b|"tt":[1-9]|"hasMask":true|"ef":\[/;
/** Caches the result, since checking a long animation takes time, and busy rooms repeat the same few. */
const known = new WeakMap<VectorDocument, boolean>();

/**
 * Tells whether a worker can draw the document: the browser needs `OffscreenCanvas`, and the
 * document's JSON must contain none of the features in `inPageOnly`.
 */
export function canBeApart(document: VectorDocument): boolean {
  const can =
    known.get(document) ??
    (typeof OffscreenCanvas === 'function' && !inPageOnly.test(JSON.stringify(document)));
  known.set(document, can);
  return can;
}

const start = () =>
  new Promise<Worker>((resolve, reject) => {
    const worker = new Worker('/vector_player.js');
    worker.onmessage = () => resolve(worker);
    worker.onerror = reject;
  });

/** Has already loaded its script. */
let next: Promise<Worker> | undefined;

export function readyApart(): Promise<Worker> {
  next ??= start();
  const mine = next;
  mine.catch(() => {
    // A component may have taken this worker and another may have been started since, so a late
    // failure clears `next` only if it is still the same.
    if (next === mine) next = undefined;
  });
  return mine;
}

/** Draws in a separate worker. */
export function DrawnApart({
  document,
  loops = false,
  ms,
  fit = 'contain',
  onFinish,
  onFail,
  style,
}: VectorAnimationProps & { onFail: () => void }) {
  const view = useRef<View>(null);
  // Effect events call the newest callbacks, so a parent that passes new functions doesn't restart
  // the animation.
  const finish = useEffectEvent(() => onFinish?.());
  const fail = useEffectEvent(onFail);

  useEffect(() => {
    const place = elementOf(view.current);
    // Made here and not rendered, because a canvas can hand over its control just once, and each
    // run of the effect needs a new one.
    const canvas = globalThis.document.createElement('canvas');
    // Counts device pixels: a place 100 wide at a ratio of 2 gets 200. The size is set before the
    // transfer, after which the page can't change it.
    canvas.width = place.offsetWidth * devicePixelRatio;
    canvas.height = place.offsetHeight * devicePixelRatio;
    canvas.style.cssText = 'width: 100%; height: 100%';
    place.append(canvas);
    let isGone = false;
    const taken = readyApart();
    // A worker serves one scene, so the next caller has to start its own.
    next = undefined;
    taken.then((worker) => {
      if (isGone) return;
      const offscreen = canvas.transferControlToOffscreen();
      const speed = speedFor(document, ms);
      const scene: Scene = { canvas: offscreen, document, speed, loops, fit };
      worker.onmessage = finish;
      worker.onerror = fail;
      worker.postMessage(scene, [offscreen]);
    }, fail);
    return () => {
      isGone = true;
      canvas.remove();
      // Also ends a worker that becomes ready after the removal. The empty handler keeps a failed
      // start from being reported as an unhandled rejection.
      taken.then(
        (worker) => worker.terminate(),
        () => {},
      );
    };
  }, [document, loops, fit, ms]);

  return <View ref={view} aria-hidden style={[{ pointerEvents: 'none' }, style]} />;
}
