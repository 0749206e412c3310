/** A voice message as the recorder hands it over. */
export interface VoiceFile {
  /** Names the recording in the documents folder. */
  name: string;
  path: string;
  /** The address that plays it. */
  audio: string;
  /** Seconds. */
  duration: number;
}
