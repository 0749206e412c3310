import type { Voice } from '@/models/user/personFields';

/** Shorter recordings are accidental presses. */
const SHORTEST_MS = 1000;
export const LONGEST_MS = 60_000;

/** The recording in the player. */
interface Kept {
  voice: Voice;
  /** It is new and not uploaded yet. */
  isNew: boolean;
}

export interface Recorder {
  /** The running recording. Nothing can be kept before the microphone is open. */
  take?: { startedAt: number; isHeard: boolean };
  /** A finished recording that is being saved. */
  writing?: { duration: number; created_at: string };
  kept?: Kept;
}

export type TakeEvent =
  | { type: 'pressed'; at: number }
  | { type: 'heard' }
  /** The button was released, or something else has ended the recording. Ignored when none is running. */
  | { type: 'ended'; at: number; shortest?: number }
  | { type: 'cancelled' }
  | { type: 'written'; address: string }
  /** The microphone or the file failed. */
  | { type: 'failed' }
  | { type: 'deleted' };

/** The command for the microphone. */
export type TakeEffect = 'record' | 'keep' | 'drop';

/** Dropping a new recording keeps the previous one; cancelling removes both. */
export function step(recorder: Recorder, event: TakeEvent): [Recorder, TakeEffect?] {
  const { take, writing, kept } = recorder;
  switch (event.type) {
    case 'pressed':
      if (take || writing) return [recorder];
      return [{ take: { startedAt: event.at, isHeard: false }, kept }, 'record'];
    case 'heard':
      return [take ? { take: { ...take, isHeard: true }, kept } : recorder];
    case 'ended': {
      if (!take) return [recorder];
      const length = event.at - take.startedAt;
      if (!take.isHeard || length < (event.shortest ?? SHORTEST_MS)) return [{ kept }, 'drop'];
      const created_at = new Date(event.at).toISOString();
      return [{ writing: { duration: length / 1000, created_at }, kept }, 'keep'];
    }
    case 'cancelled':
      return take ? [{}, 'drop'] : [recorder];
    case 'written':
      if (!writing) return [recorder];
      return [{ kept: { voice: { ...writing, asset: { url: event.address } }, isNew: true } }];
    case 'failed':
      return [{ kept }];
    case 'deleted':
      return [take || writing ? recorder : {}];
  }
}
