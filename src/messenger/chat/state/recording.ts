import { isAndroid } from '@/platform/os';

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

const ENDING = '.aac';

/** The file of a recording. Requests name the recording, and on an Android phone the file has an ending. */
export const fileOf = (recording: string): string => recording + (isAndroid ? ENDING : '');
export const recordingIn = (file: string): string => file.replace(ENDING, '');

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
