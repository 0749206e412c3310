/** Keeps voices and timers running while the app is hidden. */
export interface BackgroundVoice {
  /** `text` is shown in a notification, `listedAs` names its kind in the phone's settings. */
  begin(text: string, listedAs: string): void;
  end(): void;
}
