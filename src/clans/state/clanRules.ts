import { withQuery } from '@/core/eventPages';
import { isKOLanguage, isZHLanguage } from '@/core/session/languages';
import { session } from '@/core/session/state';
import { settings } from '@/core/settings';
import { Clan, ClanRole } from '@/models/Clan';
import { ModelMapper } from '@/models/ModelMapper';

export const FOUNDING_LEVEL = 10;
export const FOUNDING_CANS = 1000;
export const RENAMING_CANS = 500;

/** Whether the signed-in member leads their clan. */
export const isPresident = () => session.user?.groupConfig?.role === ClanRole.President;

export const membersOf = ({ members }: Clan): Clan[] => ModelMapper(members ?? [], Clan);

/** How many belong to the clan. Those whom the member has blocked are not among the `members`. */
export const countOf = ({ members, membersCount }: Clan): number =>
  membersCount ?? members?.length ?? 0;

export const isFull = (clan: Clan): boolean =>
  clan.membersLimit !== undefined && countOf(clan) >= clan.membersLimit;

const KEY_MEMBERS = 5;

/** A clan's most prominent members: its leader, then as many others as fit. */
export function keyMembers(members: readonly Clan[]): Clan[] {
  const leader = members.find(({ role }) => role === ClanRole.President);
  const others = members.filter((member) => member !== leader);
  return [...(leader ? [leader] : []), ...others].slice(0, KEY_MEMBERS);
}

/** Whether the activity suffices for the next level. The highest has none. */
export function isReadyToRise({ levelSkinInfo, groupLevelInfo }: Clan, activity = 0): boolean {
  const next = String((levelSkinInfo?.level ?? 0) + 1);
  const { required_exp } = groupLevelInfo?.find(({ level }) => level === next) ?? {};
  return required_exp !== undefined && activity >= required_exp;
}

const pageLanguage = () => (isZHLanguage() ? 'tw' : isKOLanguage() ? 'kr' : 'en');

/** The clans' guide. */
export function guidePage(): string {
  const language = pageLanguage();
  return `${settings.EVENT_PAGE_DOMAIN}/family_${language}/family_${language}_1.html`;
}

/** The page of the clan's capsule machine. */
export function gachaPage(): string {
  const language = pageLanguage();
  const folder = language === 'tw' ? 'ol_clan' : `ol_clan_${language}`;
  const page = `${settings.EVENT_PAGE_DOMAIN}/${folder}/clan_gashapon_${language}.html`;
  return withQuery(page, { groupId: session.user?.groupConfig?.group_id ?? undefined });
}
