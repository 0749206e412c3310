import type { Navigator } from '@/platform/navigator/types';
import { Size } from './badgeSizes';
import { GLevelBadge } from './GLevelBadge';
import { VipLevelBadge } from './VipLevelBadge';

export interface Levelled {
  gLevel?: number;
  vipBadgeLevel?: number;
  hideBadge?: boolean;
}

interface LevelBadgesProps {
  member: Levelled;
  /** If set, the VIP badge opens the page about its level. */
  navigator?: Navigator;
}

/** A member's levels after their name, without empty ones. */
export const LevelBadges = ({
  member: { gLevel = 0, vipBadgeLevel = 0, hideBadge },
  navigator,
}: LevelBadgesProps) => (
  <>
    {gLevel > 0 && <GLevelBadge gLevel={gLevel} size={Size.XSmall} />}
    {vipBadgeLevel > 0 && !hideBadge && (
      <VipLevelBadge vipBadgeLevel={vipBadgeLevel} size={Size.XSmall} navigator={navigator} />
    )}
  </>
);
