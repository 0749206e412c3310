/** How something stands, seen from its own place. */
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
 * The pose as a browser's styles say it. A movement that does not name the opacity leaves it alone: the browser would
 * draw everything that moves on a ground of its own, which takes half of its time.
 */
export function keyframe(pose: Pose) {
  const { translateX, translateY, rotate, scale, scaleY } = { ...rest, ...pose };
  return {
    ...(pose.opacity !== undefined && { opacity: pose.opacity }),
    transform: `translate(${translateX}px, ${translateY}px) rotate(${rotate}deg) scale(${scale}, ${scale * scaleY})`,
  };
}
