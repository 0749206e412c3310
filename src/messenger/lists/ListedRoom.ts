import { clockText } from '@/core/time/dates';
import { serviceNow } from '@/core/time/serviceClock';
import type { EntryKind } from '@/models/entryKinds';
import type { Room } from '@/models/Room';

/** The latest event in a conversation since its list was loaded; a row shows it in place of the server's preview. */
interface TempStatus {
  kind: EntryKind;
  message?: string;
  unread: boolean;
  updatedAt: Date;
  /** Fixed at the time of the event, also on later days. */
  currentTime?: string;
}

export type ListedRoom = Room & { tempStatus?: TempStatus };

export function tempStatusOf(kind: EntryKind, unread: boolean, message?: string): TempStatus {
  const updatedAt = new Date(serviceNow());
  return { kind, message, unread, updatedAt, currentTime: clockText(updatedAt) };
}
