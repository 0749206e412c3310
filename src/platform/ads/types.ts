/** Full-screen ads, by unit id. Failures stay inside: without a ready ad, `show` does nothing. */
export interface InterstitialAds {
  prepareAds(unitIds: readonly string[]): void;
  show(unitId: string): void;
}

/** Videos with a reward for watching them to the end, by unit id. */
export interface RewardedVideos {
  /**
   * Loads the next video for the member with this id. The network itself tells the service when it has been watched.
   * Rejects when there is none.
   */
  load(unitId: string, memberId: string): Promise<void>;
  /** Plays the loaded video, once. Resolves with whether it was watched long enough; rejects after a failure. */
  show(unitId: string): Promise<boolean>;
}
