/** A face's position: the distance from the middle, as a share of the stage's half height, and its size. */
export interface Pose {
  x: number;
  y: number;
  scale: number;
  opacity?: number;
}

export interface Scene {
  me: Pose;
  partner: Pose;
}

const apart: Scene = {
  me: { x: -0.66, y: 0.06, scale: 0.66 },
  partner: { x: 0.7, y: -0.1, scale: 0.72, opacity: 0.32 },
};

/** The positions in each phase of a talk. */
export const scenes = {
  /** The member alone in the middle, as after the search. */
  alone: { me: { x: 0, y: 0, scale: 0.9 }, partner: { x: 1.5, y: -0.5, scale: 0.3, opacity: 0 } },
  meeting: { me: { x: -0.72, y: 0.1, scale: 0.7 }, partner: { x: 0.58, y: -0.06, scale: 0.96 } },
  talking: { me: { x: 0.78, y: 0.66, scale: 0.42 }, partner: { x: 0, y: 0, scale: 1.3 } },
  deciding: { me: { x: -0.58, y: 0, scale: 0.92 }, partner: { x: 0.58, y: 0, scale: 0.92 } },
  friends: { me: { x: -0.4, y: 0, scale: 1 }, partner: { x: 0.4, y: 0, scale: 1 } },
  parted: apart,
  /** The same, after one of them said no. */
  refused: apart,
} satisfies Record<string, Scene>;
export type SceneName = keyof typeof scenes;

/** A face's full size on a stage of this half height. */
export const faceSize = (reach: number) => reach * 0.95;
