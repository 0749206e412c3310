import { faceSize, type Scene, scenes } from '@/call/stage/scenes';
import type { Stage } from '@/call/stage/stageIn';
import { searched } from '../../components/scene';

/** The member's face begins where the search left it, the partner's outside. */
export function arrivalOn({ middle, reach }: Stage): Scene {
  const place = searched.get();
  if (!place) return scenes.alone;
  const me = { x: 0, y: (place.middle - middle) / reach, scale: place.size / faceSize(reach) };
  return { ...scenes.alone, me };
}
