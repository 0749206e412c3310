import { ApiClient } from '@/api/ApiClient';
import { useFollowed } from '@/core/follow';
import { useReply } from '@/core/useReply';
import type { User } from '@/models/User';
import { useRoom } from '../room/useRoom';
import type { Person } from './state/Person';

const client = () => ApiClient.sharedInstance();

/** Loads the data of a member in the room. Badges load separately, and delay nothing. */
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
    /** Missing until it is loaded. For the host the room has it already. */
    isFollowed: ofHost ? followUI : isFollowed,
    hasFailed: error !== undefined,
    load,
  };
}
