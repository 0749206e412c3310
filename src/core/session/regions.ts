export const ENGLISH = 1;
/** The language of Taiwan's members, whose content is shown wherever nothing else is known. */
export const CHINESE = 2;
export const CANTONESE = 3;

/** The region whose content a region has: Hong Kong has that of Taiwan. */
export const servedAs = <I extends number | undefined>(region: I) =>
  region === CANTONESE ? CHINESE : region;

/** The languages that have content of their own, by their ids in the table of selectable languages. */
const codes = { 1: 'en', 2: 'zh', 3: 'hk', 6: 'ja', 10: 'ko', 19: 'ar', 26: 'th' } as const;
export type ContentLanguage = (typeof codes)[keyof typeof codes];

export const contentLanguage = (id?: number) =>
  (codes as Partial<Record<number, ContentLanguage>>)[id ?? 0];

/** The region of each language that has decorations. */
export const LangReward = { 1: 'en', 2: 'tw', 3: 'hk', 6: 'jp', 10: 'kr', 26: 'th' } as const;
export type Region = (typeof LangReward)[keyof typeof LangReward];

export const regionOf = (id: number) => (LangReward as Partial<Record<number, Region>>)[id];
