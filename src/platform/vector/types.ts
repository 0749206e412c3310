import type { StyleProp, ViewStyle } from 'react-native';

/** The file of an animation. */
export interface VectorDocument {
  /** Frames per second. */
  fr: number;
  /** The first and the last frame. */
  ip: number;
  op: number;
  w: number;
  h: number;
  [part: string]: unknown;
}

export interface VectorAnimationProps {
  document: VectorDocument;
  /** Restarts at the end. */
  loops?: boolean;
  /** Shows this moment, from 0 to 1, instead of playing. */
  progress?: number;
  /** The duration of one run; by default that of the file. */
  ms?: number;
  /** Runs once at the end, which a hidden page may never reach. */
  onFinish?: () => void;
  /** Shows the whole picture, or fills the frame. */
  fit?: 'contain' | 'cover';
  style?: StyleProp<ViewStyle>;
}

/** The duration of one run in milliseconds. */
const lengthOf = ({ fr, ip, op }: VectorDocument): number => ((op - ip) / fr) * 1_000;

/** The speed factor for a run of this duration. */
export const speedFor = (document: VectorDocument, ms?: number): number =>
  ms ? lengthOf(document) / ms : 1;

/** Whether the value is a playable animation. */
export const isVectorDocument = (value: unknown): value is VectorDocument => {
  const { fr, ip, op, layers } = Object(value);
  return Array.isArray(layers) && fr > 0 && op > ip;
};
