/** Lets the app hear, speak and keep time while nobody sees it. */
export interface BackgroundVoice {
  /** The text stands in a notification; the phone's settings list such notifications under the second one. */
  begin(text: string, listedAs: string): void;
  end(): void;
}
