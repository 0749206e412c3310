import { ww } from '@/core/Theme';

/** The place of the two faces. */
export interface Stage {
  /** From the upper edge. */
  middle: number;
  /** Half of the height for them. */
  reach: number;
}

const SMALLEST = 84;
/** Leaves room for both side by side. */
const LARGEST = 0.46 * ww;

export const stageIn = ({ y, height }: { y: number; height: number }): Stage => ({
  middle: y + height / 2,
  reach: Math.min(LARGEST, Math.max(SMALLEST, height / 2)),
});
