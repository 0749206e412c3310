/** The owner's order to the running recording. */
export const Action = { Idle: 0, Send: 1 } as const;
export type Action = (typeof Action)[keyof typeof Action];

/** A voice message as the recorder hands it over. */
export interface VoiceFile {
  /** Its name in the documents folder. */
  file: string;
  /** The address that plays it. */
  audio: string;
  /** Seconds. */
  duration: number;
}

/** Ends the running recording: a chat has one microphone. */
let end: (() => void) | undefined;

/** Registers the running recorder. Returns how to remove it. */
export function whileRecording(giveUp: () => void): () => void {
  end = giveUp;
  return () => {
    if (end === giveUp) end = undefined;
  };
}

/** Discards a running recording when something else needs the loudspeaker or the screen. */
export const giveUpRecording = () => end?.();
