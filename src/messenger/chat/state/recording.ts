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

/** Ends the recording that runs: a chat has one microphone. */
let end: (() => void) | undefined;

/** For the recorder, as long as it runs. Answers how to say that it does not any more. */
export function whileRecording(giveUp: () => void): () => void {
  end = giveUp;
  return () => {
    if (end === giveUp) end = undefined;
  };
}

/** Something else needs the loudspeaker, or the member's eyes: a voice message that is being recorded is given up. */
export const giveUpRecording = () => end?.();
