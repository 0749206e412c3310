import type { User } from '@/models/User';

/** Whether the host is on air. Lists also contain recommended hosts who are not. */
export const hasRoom = ({
  peepRoomName,
  peepRoomHistoryId,
}: Pick<User, 'peepRoomName' | 'peepRoomHistoryId'>): boolean =>
  Boolean(peepRoomName && peepRoomHistoryId);
