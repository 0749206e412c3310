import { sameId } from '@/core/sameId';
import { equalMe } from '@/core/session/member';
import type { Id } from '@/core/session/state';
import { isSeated, isVeiled, type OnAir } from '../../seats/seating';
import type { Receiver } from '../createGifts';

/** The possible receivers: the host, then everybody on a seat, in the order of their arrival. */
export function receiversOf(onAir: OnAir, host: Receiver): Receiver[] {
  const guests = Object.values(onAir)
    .filter((entry) => isSeated(entry) && !isVeiled(entry))
    .filter((entry) => !sameId(entry.id, host.id) && !equalMe(entry))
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

/** The chosen one, or the host once they have left. By id, since places in the row change. */
export const receiverIn = (all: readonly Receiver[], chosen?: Id): Receiver | undefined =>
  all.find(({ id }) => chosen !== undefined && sameId(id, chosen)) ?? all[0];
