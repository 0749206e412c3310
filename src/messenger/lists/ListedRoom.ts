import { clockText } from '@/core/time/dates';
import type { Room } from '@/models/Room';

/** What has happened in a conversation since its list was loaded; a row shows it in place of the server's preview. */
interface TempStatus {
  /** A `Type` of `RoomHistory`, in a clan's room a `GroupType`. */
  status: number;
  message?: string;
  unread: boolean;
  updatedAt: Date;
  /** Stays as it was written, whatever day it is now. */
  currentTime?: string;
}

export type ListedRoom = Room & { tempStatus?: TempStatus };

export function tempStatusOf(status: number, unread: boolean, message?: string): TempStatus {
  const updatedAt = new Date();
  return { status, message, unread, updatedAt, currentTime: clockText(updatedAt) };
}
