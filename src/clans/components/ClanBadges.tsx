import type { Clan } from '@/models/Clan';
import { ClanBadgeImage } from '@/ui/badges/ClanBadgeImage';
import { ClanLevelBadgeImage } from '@/ui/badges/ClanLevelBadgeImage';

/** A clan's level, and the badge of its members. */
export const ClanBadges = ({ clan: { levelSkinInfo, skinInfo } }: { clan: Clan }) => (
  <>
    <ClanLevelBadgeImage
      clanBadgeLevel={levelSkinInfo?.level}
      clanBadgeColor={levelSkinInfo?.style}
    />
    <ClanBadgeImage {...skinInfo?.group_badge} />
  </>
);
