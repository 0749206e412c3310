import { ApiClient } from '@/api/ApiClient';
import { useFollowed } from '@/core/follow';
import { useReply } from '@/core/useReply';
import type { User } from '@/models/User';
import { useRoom } from '../room/useRoom';
import type { Person } from './state/Person';

const client = () => ApiClient.sharedInstance();

/** All about somebody in the room. Their badges come by themselves, and hold nothing up. */
export function usePerson({ id }: Person) {
  const room = useRoom();
  const { user: host, followUI } = room.about.use();
  const ofHost = room.isHostedBy(id);
  const { value, error, load } = useReply<User>(async () => {
    const user = await client().fetchProfessionUser(id, {});
    if (!user?.id) throw new Error('There is nobody.');
    return user;
  });
  const { value: badges } = useReply(() => client().fetchHonorBadges({ user_id: id }));
  const isFollowed = useFollowed(id, value && Boolean(value.followed));
  return {
    ofHost,
    user: value ?? (ofHost ? host : undefined),
    badges,
    /** Nothing until it is known. Of the host the room knows it already. */
    isFollowed: ofHost ? followUI : isFollowed,
    hasFailed: error !== undefined,
    load,
  };
}
