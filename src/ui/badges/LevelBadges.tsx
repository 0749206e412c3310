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
  /** With it the VIP badge leads to what its level means. */
  navigator?: Navigator;
}

/** The levels of somebody after their name, each only when there is something to show. */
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
