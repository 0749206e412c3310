/**
 * Narrows the categories and call prices a host can choose from, by the prices open to them and
 * the category picked. Nights raise the lowest price.
 */
export const StartAngelStep = {
  SelectCategory: 1,
  SelectVoiceCallCharge: 2,
  SelectEnableVideoCall: 3,
  SelectVideoCallCharge: 4,
} as const;

const LATE_NIGHT = 'late_night';
/** Nights are for hosts who may ask this much. */
const NIGHT_RIGHT = 200;
const LEAST_AT_NIGHT = 150;
const LEAST_VIDEO_AT_NIGHT = 200;

export const categoriesFor = <T extends { category: string }>(
  all: readonly T[],
  prices: number[],
) => (prices.includes(NIGHT_RIGHT) ? all : all.filter(({ category }) => category !== LATE_NIGHT));

/**
 * At night [50, 100, 200] leaves [200]; otherwise the given array itself is returned, not a copy.
 */
export const voicePricesFor = (prices: number[], category?: string) =>
  category === LATE_NIGHT ? prices.filter((price) => price >= LEAST_AT_NIGHT) : prices;

/** Video calls cost more than voice calls. */
export const videoPricesFor = (prices: number[], voicePrice = 0, category?: string) =>
  prices.filter(
    (price) => price > voicePrice && (category !== LATE_NIGHT || price >= LEAST_VIDEO_AT_NIGHT),
  );
