import { HOUR_S } from '@/core/time/units';
import type { CloseType } from '../../room/RadioManager';
import { type OnAir, onAirType, takesSeat } from '../../seats/seating';

/** The causes that end a host's stream, with their delay in seconds. */
export const CountdownType = {
  MicPermissionTurnOff: { type: 'close_by_app_mic_permission_turn_off', timeout: 600 },
  MicTurnOff: { type: 'close_by_app_mic_turn_off', timeout: 600 },
  Asleep: { type: 'close_by_app_asleep', timeout: 300 },
} as const satisfies Record<string, { type: CloseType; timeout: number }>;

export type Cause = keyof typeof CountdownType;
const causes = Object.keys(CountdownType) as Cause[];

/** When each cause will end the stream. */
export type Deadlines = Partial<Record<Cause, number>>;

/** Seconds until the host is first asked whether they are still there. Later it is every hour. */
const FIRST_PROMPT = 4 * HOUR_S;

export const isAsleep = (seconds: number, extendedAt: number) =>
  seconds - extendedAt >= (extendedAt === 0 ? FIRST_PROMPT : HOUR_S);

/** Whether the host, or everybody on a seat, is muted. */
export function isRoomSilent(onAirFeature: boolean, onAir: OnAir, isHostMuted: boolean): boolean {
  if (!onAirFeature) return isHostMuted;
  const sitting = Object.values(onAir).filter(takesSeat);
  return sitting.length > 0 && sitting.every(({ type }) => type === onAirType.Mute);
}

/** A lasting cause keeps its deadline, whatever else changes. */
export const renewed = (last: Deadlines, holds: Record<Cause, boolean>, now: number): Deadlines =>
  Object.fromEntries(
    causes
      .filter((cause) => holds[cause])
      .map((cause) => [cause, last[cause] ?? now + CountdownType[cause].timeout * 1_000]),
  );

/** The one that comes first. */
export const nextEnd = (deadlines: Deadlines): Cause | undefined =>
  causes
    .filter((cause) => deadlines[cause] !== undefined)
    .sort((a, b) => (deadlines[a] ?? 0) - (deadlines[b] ?? 0))[0];
