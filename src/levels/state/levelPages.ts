import { Strings } from '@/i18n/Strings';
import { FIRST_NOBLE_LEVEL, MaxVipLevel, VLevelName } from '@/ui/badges/vipLevels';

/** The plain levels share the first page; each noble one has its own. */
export const PLAIN = 0;

interface LevelPage {
  readonly level: number;
  readonly title: string;
}

export const levelPages: readonly LevelPage[] = [
  { level: PLAIN, title: Strings.vlevelView_preliminaryVipLevel },
  ...VLevelName.map((title, place) => ({ level: place + 1, title })).slice(FIRST_NOBLE_LEVEL - 1),
];

/** The place of the page on which a member of this level stands. */
export const pageOf = (level: number): number =>
  level < FIRST_NOBLE_LEVEL ? 0 : Math.min(level, MaxVipLevel) - FIRST_NOBLE_LEVEL + 1;
