import type { EffectOf } from '@/core/effects';
import { type OnAirEntry, onAirType } from '../seating';

/** Effects of the member's own entry on the device. */
export interface SeatEffects {
  /** Takes the seat, if one is free. */
  takeSeat: [];
  /** Shows the seat as muted. */
  tellSilence: [];
  closeMicrophone: [];
  onlyListen: [];
  /** The host has removed the member, or refused their request. */
  tellRemoval: [];
  /** The seat or the request has gone in another way, such as after a long absence. */
  tellLoss: [];
}

/** The member's part in this visit, by their own presses only. */
export type Part = 'listens' | 'asks' | 'speaks' | 'rests';

const { GetTicket, OnMic, Mute, Cancel, Reject } = onAirType;

/**
 * The effects of a change in the member's own entry, whoever made it. It can mute them, but only their own press
 * unmutes them. Changes on other seats have no effect.
 */
export function answer(
  now: OnAirEntry | undefined,
  before: OnAirEntry | undefined,
  part: Part,
): EffectOf<SeatEffects>[] {
  const isNews = now?.type !== before?.type || (now?.cancelByHost && !before?.cancelByHost);
  if (!isNews) return [];
  if (!now || now.type === Cancel || now.type === Reject) {
    if (now?.cancelByHost) return [['tellRemoval'], ['onlyListen']];
    return part === 'listens' ? [['onlyListen']] : [['tellLoss'], ['onlyListen']];
  }
  if (now.type === GetTicket && part === 'asks') return [['takeSeat']];
  if (now.type === OnMic && part !== 'speaks') return [['tellSilence']];
  return now.type === Mute && part === 'speaks' ? [['closeMicrophone']] : [];
}
