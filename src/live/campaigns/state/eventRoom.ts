/*
 * Turns the service's ranking answer into an event room with times in milliseconds, and tells
 * whether its ranking is running.
 */
import type { Id } from '@/core/session/state';
import { serviceNow } from '@/core/time/serviceClock';

/** The room of an event, and the period of its ranking. */
export interface EventRoom {
  userId?: Id;
  eventName?: string;
  startTime?: number;
  lastTime?: number;
}

interface Answer {
  ranking_data?: { start_at?: string; end_at?: string; name_id?: string };
}

export function eventRoomOf(userId: Id, answer?: Answer): EventRoom {
  const { name_id, start_at = '', end_at = '' } = answer?.ranking_data ?? {};
  return {
    userId,
    eventName: name_id,
    startTime: Date.parse(start_at),
    lastTime: Date.parse(end_at),
  };
}

/**
 * The start belongs to the period, the end does not. A date that could not be parsed is NaN and
 * fails its comparison, so such a room is not running.
 */
export const isRunning = (
  { eventName, startTime = 0, lastTime = 0 }: EventRoom,
  now = serviceNow(),
): boolean => Boolean(eventName) && startTime <= now && now < lastTime;
