export const FOUNDING_CANS = 1000;
export const FOUNDING_LEVEL = 10;
export const RENAMING_CANS = 500;
export const CLAN_MEMBERS = 30;

/** The activity that each level of a clan needs, and its price from the treasury. */
export const clanLevels = [
  { activity: 0, cans: 0 },
  { activity: 500, cans: 100 },
  { activity: 2000, cans: 400 },
  { activity: 8000, cans: 1500 },
  { activity: 20_000, cans: 4000 },
  { activity: 50_000, cans: 10_000 },
] as const;

/** The activity that earns a clan each badge for the next week. */
const badges = [100, 500, 1500, 4000, 10_000, 30_000];

/** From 1 to 6, or 0 without a badge. */
export const badgeFor = (week: number): number =>
  badges.findLastIndex((activity) => activity <= week) + 1;
