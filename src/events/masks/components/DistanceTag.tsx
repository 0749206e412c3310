import { distanceDisplay2 } from '@/core/wording';
import { Chip } from '@/ui/Chip';

/** How far it is; nothing where nobody knows. */
export const DistanceTag = ({ metres }: { metres?: number }) =>
  metres !== undefined && <Chip text={distanceDisplay2(metres)} />;
