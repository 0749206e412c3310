import { distanceDisplay2 } from '@/core/wording';
import { Chip } from '@/ui/Chip';

/** How far it is; nothing while unknown. */
export const DistanceTag = ({ metres }: { metres?: number }) =>
  metres !== undefined && <Chip text={distanceDisplay2(metres)} />;
