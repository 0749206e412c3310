/*
 * Turns a clan into its badge and passes undefined through for a member without one.
 */
import type { Clan } from '../world/Clans';
import type { World } from '../world/World';

/**
 * One colour for each level, in order: level 1 takes the first, level 6 the last, and a seventh
 * would have no style.
 */
const styles = ['#8A6A4F', '#5F8A6A', '#4F76A3', '#7B5CB0', '#C0698F', '#D99A3C'];

/** The badge beside the name of a clan's member. */
export const clanBadge = ({ files }: World, clan: Clan | undefined) =>
  clan && {
    id: clan.id,
    name: clan.name,
    group_picture: clan.picture,
    skin_info: {
      group_badge: {
        text: clan.badgeText,
        url: clan.badge ? files.address(`/pictures/decoration/clan-${clan.badge}.webp`) : '',
      },
    },
    level_skin_info: { level: clan.level, style: styles[clan.level - 1] },
  };
