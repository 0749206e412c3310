/** Full-screen ads, by unit id. Failures stay inside: without a ready ad, `show` does nothing. */
export interface InterstitialAds {
  prepareAds(unitIds: readonly string[]): void;
  show(unitId: string): void;
}

/** Videos that bring whoever watches them to the end a reward, by unit id. */
export interface RewardedVideos {
  /**
   * Fetches the next one for the member with this id. The network tells the service itself when they have watched it.
   * Fails when there is none.
   */
  load(unitId: string, memberId: string): Promise<void>;
  /** Plays the one that was fetched, once. Tells whether it was watched long enough; fails when it can't be played. */
  show(unitId: string): Promise<boolean>;
}
