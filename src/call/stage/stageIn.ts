import { ww } from '@/core/Theme';

/** Where the two stand on the screen. */
export interface Stage {
  /** From the upper edge. */
  middle: number;
  /** Half of the height that they need. */
  reach: number;
}

const SMALLEST = 84;
/** Both faces still have room beside each other. */
const LARGEST = 0.46 * ww;

export const stageIn = ({ y, height }: { y: number; height: number }): Stage => ({
  middle: y + height / 2,
  reach: Math.min(LARGEST, Math.max(SMALLEST, height / 2)),
});
