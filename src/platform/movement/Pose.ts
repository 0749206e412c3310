/** A pose relative to an element's own place. */
export interface Pose {
  opacity?: number;
  translateX?: number;
  translateY?: number;
  /** Degrees. */
  rotate?: number;
  scale?: number;
  scaleY?: number;
}

export const rest: Readonly<Required<Pose>> = {
  opacity: 1,
  translateX: 0,
  translateY: 0,
  rotate: 0,
  scale: 1,
  scaleY: 1,
};

/**
 * The pose as browser styles. Movements without an opacity leave it out: the browser would draw each moving element on
 * a layer of its own, which takes half of its time.
 */
export function keyframe(pose: Pose) {
  const { translateX, translateY, rotate, scale, scaleY } = { ...rest, ...pose };
  return {
    ...(pose.opacity !== undefined && { opacity: pose.opacity }),
    transform: `translate(${translateX}px, ${translateY}px) rotate(${rotate}deg) scale(${scale}, ${scale * scaleY})`,
  };
}
