import type { EffectOf } from '@/core/effects';
import { type OnAirEntry, onAirType } from '../seating';

/** What the member's own place means for the device. */
export interface SeatEffects {
  /** Sits down, if a place is left. */
  takeSeat: [];
  speak: [];
  speakMuted: [];
  onlyListen: [];
  /** The host has taken the member off the seat, or has refused the wish for one. */
  tellRemoval: [];
}

const { GetTicket, OnMic, Mute, Cancel } = onAirType;

/** What follows when the member's own entry has changed. Whatever happens on other seats changes nothing here. */
export function answer(
  now: OnAirEntry | undefined,
  before: OnAirEntry | undefined,
): EffectOf<SeatEffects>[] {
  const isNews = now?.type !== before?.type || (now?.cancelByHost && !before?.cancelByHost);
  if (!now || !isNews) return [];
  if (now.type === GetTicket) return [['takeSeat']];
  if (now.type === OnMic) return [['speak']];
  if (now.type === Mute) return [['speakMuted']];
  if (now.type !== Cancel) return [];
  return now.cancelByHost ? [['tellRemoval'], ['onlyListen']] : [['onlyListen']];
}
