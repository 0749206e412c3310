/*
 * Holds one list for each content type and passes changes about members on to them, so that a
 * like, a new price or a block shows wherever the member is listed. Changes come through the
 * exported functions or as events, and reach only the lists created so far. Logging out empties
 * the lists but keeps them in the map, so a screen that holds one keeps the right object.
 */
import { EventBus } from '@/core/EventBus';
import { forgetAtLogout } from '@/core/session/forget';
import type { Id } from '@/core/session/state';
import type { User } from '@/models/User';
import type { ContentType } from './contentTypes';
import { createStarList, type StarList } from './createStarList';

const lists = new Map<ContentType, StarList>();

/** The shared list of this type. */
export function starList(contentType: ContentType): StarList {
  const list = lists.get(contentType) ?? createStarList(contentType);
  lists.set(contentType, list);
  return list;
}

const each = (action: (list: StarList) => void) => [...lists.values()].forEach(action);
const clear = () => each((list) => list.clear());

/** Changes a member in all lists. */
export const changeMember = (id: Id | undefined, to: Partial<User>) =>
  each((list) => list.update(id, to));

export const removeMember = (id: Id | undefined) => each((list) => list.remove(id));

forgetAtLogout(clear);
EventBus.addListener('ForceUpdateStarList', clear);
EventBus.addListener('blockUserChanged', removeMember);
EventBus.addListener('FollowChanged', ({ id, isFollowed }) =>
  changeMember(id, { followed: isFollowed }),
);
EventBus.addListener('pairEntry', ({ kind, user }) => {
  if (kind === 'like') changeMember(user?.id, { likedByOther: true });
});
EventBus.addListener('StarStateChanged', ({ id, angelPricePerMin, angelVideoPricePerMin }) =>
  changeMember(id, { angelPricePerMin, angelVideoPricePerMin }),
);
// Only the lists of rooms drop this id; the same member stays in the lists of members.
EventBus.addListener('RadioListRefresh', (id) =>
  each((list) => list.kind === 'rooms' && list.remove(id)),
);
