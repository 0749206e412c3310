import type { EffectOf } from '@/core/effects';
import { type OnAirEntry, onAirType } from '../seating';

/** What the member's own place means for the device. */
export interface SeatEffects {
  /** Sits down, if a place is left. */
  takeSeat: [];
  /** Shows the others that nobody speaks there. */
  tellSilence: [];
  closeMicrophone: [];
  onlyListen: [];
  /** The host has taken the member off the seat, or has refused the wish for one. */
  tellRemoval: [];
}

/** What the member does in this visit, by what they have pressed themselves. */
export type Part = 'listens' | 'asks' | 'speaks' | 'rests';

const { GetTicket, OnMic, Mute, Cancel, Reject } = onAirType;

/**
 * What follows when the member's own entry has changed, whoever has changed it. It can silence them, but only their own
 * press makes them heard. Whatever happens on other seats changes nothing.
 */
export function answer(
  now: OnAirEntry | undefined,
  before: OnAirEntry | undefined,
  part: Part,
): EffectOf<SeatEffects>[] {
  const isNews = now?.type !== before?.type || (now?.cancelByHost && !before?.cancelByHost);
  if (!isNews) return [];
  if (!now || now.type === Cancel || now.type === Reject)
    return now?.cancelByHost ? [['tellRemoval'], ['onlyListen']] : [['onlyListen']];
  if (now.type === GetTicket && part === 'asks') return [['takeSeat']];
  if (now.type === OnMic && part !== 'speaks') return [['tellSilence']];
  return now.type === Mute && part === 'speaks' ? [['closeMicrophone']] : [];
}
