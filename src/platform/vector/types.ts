import type { StyleProp, ViewStyle } from 'react-native';

/** An animation that was drawn elsewhere, as its file has it. */
export interface VectorDocument {
  /** Pictures a second. */
  fr: number;
  /** The first and the last picture. */
  ip: number;
  op: number;
  w: number;
  h: number;
  [part: string]: unknown;
}

export interface VectorAnimationProps {
  document: VectorDocument;
  /** Begins again by itself. */
  loops?: boolean;
  /** From 0 to 1: it stands there instead of running. */
  progress?: number;
  /** How long one run takes; without it as long as its file says. */
  ms?: number;
  /** Runs once, when it has been played to its end. A hidden page may never get there. */
  onFinish?: () => void;
  /** The whole picture is seen, or it fills its place. */
  fit?: 'contain' | 'cover';
  style?: StyleProp<ViewStyle>;
}

/** How long one run takes, in milliseconds. */
const lengthOf = ({ fr, ip, op }: VectorDocument): number => ((op - ip) / fr) * 1_000;

/** How many times faster than its file says it runs, to take so long. */
export const speedFor = (document: VectorDocument, ms?: number): number =>
  ms ? lengthOf(document) / ms : 1;

/** Whether what was read can be played. */
export const isVectorDocument = (value: unknown): value is VectorDocument => {
  const { fr, ip, op, layers } = Object(value);
  return Array.isArray(layers) && fr > 0 && op > ip;
};
