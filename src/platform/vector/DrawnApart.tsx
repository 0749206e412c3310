import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';
import { elementOf } from '../elementOf';
import { speedFor, type VectorAnimationProps, type VectorDocument } from './types';
import type { Scene } from './worker';

/** A worker has neither fonts nor pictures, and its player cuts nothing out and knows no effects. */
const inPageOnly = /"ty":[25]\b|"tt":[1-9]|"hasMask":true|"ef":\[/;
/** In a lively room the same few are played again and again, and a long one takes a while to look through. */
const known = new WeakMap<VectorDocument, boolean>();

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

/** The one that plays next has read its script already. */
let next: Promise<Worker> | undefined;

export function readyApart(): Promise<Worker> {
  next ??= start();
  const mine = next;
  mine.catch(() => {
    if (next === mine) next = undefined;
  });
  return mine;
}

/** Draws in a worker of its own. */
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
  const finish = useEffectEvent(() => onFinish?.());
  const fail = useEffectEvent(onFail);

  useEffect(() => {
    const place = elementOf(view.current);
    const canvas = globalThis.document.createElement('canvas');
    canvas.width = place.offsetWidth * devicePixelRatio;
    canvas.height = place.offsetHeight * devicePixelRatio;
    canvas.style.cssText = 'width: 100%; height: 100%';
    place.append(canvas);
    let isGone = false;
    const taken = readyApart();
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
      taken.then(
        (worker) => worker.terminate(),
        () => {},
      );
    };
  }, [document, loops, fit, ms]);

  return <View ref={view} aria-hidden style={[{ pointerEvents: 'none' }, style]} />;
}
