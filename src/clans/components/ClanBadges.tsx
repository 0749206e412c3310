import type { Clan } from '@/models/Clan';
import { ClanBadgeImage } from '@/ui/badges/ClanBadgeImage';
import { ClanLevelBadgeImage } from '@/ui/badges/ClanLevelBadgeImage';

/** How far a clan has come, and what its members wear. */
export const ClanBadges = ({ clan: { levelSkinInfo, skinInfo } }: { clan: Clan }) => (
  <>
    <ClanLevelBadgeImage
      clanBadgeLevel={levelSkinInfo?.level}
      clanBadgeColor={levelSkinInfo?.style}
    />
    <ClanBadgeImage {...skinInfo?.group_badge} />
  </>
);
