/** What the owner wants of the running recording. */
export const Action = { Idle: 0, Send: 1 } as const;
export type Action = (typeof Action)[keyof typeof Action];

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
