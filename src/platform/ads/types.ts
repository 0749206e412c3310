/** Full-screen ads, by unit id. Failures stay inside: without a ready ad, `show` does nothing. */
export interface InterstitialAds {
  prepareAds(unitIds: readonly string[]): void;
  show(unitId: string): void;
}
