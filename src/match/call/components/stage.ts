import { ww } from '@/core/Theme';
import { searched } from '../../components/scene';
import { faceSize, type Scene, scenes } from './scenes';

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

/** The member stands where the search ended; the partner comes from outside. */
export function arrivalOn({ middle, reach }: Stage): Scene {
  const place = searched.get();
  if (!place) return scenes.alone;
  const me = { x: 0, y: (place.middle - middle) / reach, scale: place.size / faceSize(reach) };
  return { ...scenes.alone, me };
}
