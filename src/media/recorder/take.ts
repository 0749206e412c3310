import type { Voice } from '@/models/user/personFields';

/** A shorter take was a slip of the finger that held the microphone. */
const SHORTEST_MS = 1000;
export const LONGEST_MS = 60_000;

/** What stands in the player. */
interface Kept {
  voice: Voice;
  /** It has been recorded here and is not uploaded yet. */
  isNew: boolean;
}

export interface Recorder {
  /** The take that is running. Until the microphone is there, nothing can be kept of it. */
  take?: { startedAt: number; isHeard: boolean };
  /** A take that has ended well and is being written. */
  writing?: { duration: number; created_at: string };
  kept?: Kept;
}

export type TakeEvent =
  | { type: 'pressed'; at: number }
  | { type: 'heard' }
  /** The finger has gone, or something else has ended the take; ends nothing when none is running. */
  | { type: 'ended'; at: number; shortest?: number }
  | { type: 'cancelled' }
  | { type: 'written'; address: string }
  /** There was no microphone, or no room for the file. */
  | { type: 'failed' }
  | { type: 'deleted' };

/** What the microphone has to do. */
export type TakeEffect = 'record' | 'keep' | 'drop';

/** A take that is dropped leaves the one before as it was; one that is cancelled takes it along. */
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
