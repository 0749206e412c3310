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

/** The pose as a browser's styles say it. */
export function keyframe(pose: Pose) {
  const { opacity, translateX, translateY, rotate, scale, scaleY } = { ...rest, ...pose };
  return {
    opacity,
    transform: `translate(${translateX}px, ${translateY}px) rotate(${rotate}deg) scale(${scale}, ${scale * scaleY})`,
  };
}
