/*
 * Draws what follows a member's name in a room: the campaign badge, the level badges and a top
 * donor's crown, in this order. The campaign badge and the crown are left out when there is no
 * picture for them.
 */
import { Image, StyleSheet } from 'react-native';
import { getCampaignRoomBadge } from '@/core/decorations/owned';
import type { Id } from '@/core/session/state';
import { LevelBadges, type Levelled } from '@/ui/badges/LevelBadges';
import { decorationPicture, ImageAssets } from '@/ui/images';
import { winnerColor } from '@/ui/winnerColor';

export interface InRoom extends Levelled {
  id?: Id;
  /** 1 to 3: the place among the host's top donors. */
  donatorsRanking?: number;
}

interface LiveUserBadgesProps {
  user: InRoom;
  hidesCampaign?: boolean;
}

/** The badges after a member's name in a room. */
export function LiveUserBadges({ user, hidesCampaign }: LiveUserBadgesProps) {
  const { id = '', donatorsRanking = 0 } = user;
  // Only the first campaign badge is shown, even if the member has several.
  const badge = hidesCampaign ? undefined : decorationPicture(getCampaignRoomBadge(id)[0]);
  // Rank 2 reads index 1. A member without a rank counts as 0, reads index -1 and so gets no
  // crown.
  const crown = winnerColor[donatorsRanking - 1]?.icon;
  return (
    <>
      {badge && <Image aria-hidden source={badge} style={styles.badge} />}
      <LevelBadges member={user} />
      {crown && <Image aria-hidden source={ImageAssets[crown]} style={styles.crown} />}
    </>
  );
}

const styles = StyleSheet.create({
  badge: { width: 12, height: 12 },
  crown: { width: 12, height: 6 },
});
