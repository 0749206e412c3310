import { sameId } from '@/core/sameId';
import { equalMe } from '@/core/session/member';
import type { Id } from '@/core/session/state';
import { isSeated, type OnAir } from '../../seats/seating';
import type { Receiver } from '../createGifts';

/** Who can be given something: the host, and whoever sits at a microphone, in the order in which they have come. */
export function receiversOf(onAir: OnAir, host: Receiver): Receiver[] {
  const guests = Object.values(onAir)
    .filter((entry) => isSeated(entry) && !sameId(entry.id, host.id) && !equalMe(entry))
    .sort((a, b) => (a.timestamp ?? 0) - (b.timestamp ?? 0));
  return [
    host,
    ...guests.map(({ id = '', username, avatar, gender }) => ({
      id,
      name: username,
      avatar,
      gender,
    })),
  ];
}

/** The chosen one for as long as they are there, then the host. A place in the row may be somebody else's by now. */
export const receiverIn = (all: readonly Receiver[], chosen?: Id): Receiver | undefined =>
  all.find(({ id }) => chosen !== undefined && sameId(id, chosen)) ?? all[0];
