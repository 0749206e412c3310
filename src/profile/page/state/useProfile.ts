import { useEffect, useEffectEvent, useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import { fetchLocation } from '@/core/location';
import { sameId } from '@/core/sameId';
import { type Id, session } from '@/core/session/state';
import { useEvent } from '@/core/useEvent';
import type { RoomCall } from '@/models/RoomCall';
import { User } from '@/models/User';
import type { ProfileProps } from '../ProfileProps';
import { type ViewFrom, wayIn } from './waysIn';

const client = () => ApiClient.sharedInstance();

/** The viewer's chat with a member. */
export async function findChat(userId: Id): Promise<RoomCall | undefined> {
  const chat = await client().fetchRoomByOther({ other_user_id: userId });
  return chat?.id ? chat : undefined;
}

const likeEachOther = ({ liked, likedByOther }: User) => Boolean(liked && likedByOther);

/** The opener's data about calls and live rooms may be outdated. */
const joined = (known: ProfileProps['user'], now: User): User => {
  const { busy, peepRoomName, peepRoomHistoryId } = now;
  return Object.assign(new User(), known, now, { busy, peepRoomName, peepRoomHistoryId });
};

const isChatFirst = (viewFrom?: ViewFrom) =>
  wayIn(viewFrom).loads === 'chatFirst' && !session.user?.membership?.is_premium;

async function load(
  { userId = '', user, viewFrom }: ProfileProps,
  chat: Promise<unknown>,
): Promise<User> {
  const place = await fetchLocation();
  const now = await client().fetchProfessionUser(userId, { ...place, view_from: viewFrom });
  if (!now?.id) throw new Error('There is nobody.');
  if (isChatFirst(viewFrom) && !likeEachOther(now)) await chat;
  return joined(user, now);
}

/** Loads a profile, and the chat with the member, which tells whether the two are friends. */
export function useProfile(props: ProfileProps) {
  const { userId = '' } = props;
  const [member, setMember] = useState<User>();
  const [chat, setChat] = useState<RoomCall>();
  const [hasFailed, setFailed] = useState(false);

  async function start() {
    setFailed(false);
    const found = findChat(userId);
    // A failure is handled below, if it matters.
    found.catch(() => {});
    try {
      setMember(await load(props, found));
      setChat(await found.catch(() => undefined));
    } catch {
      setFailed(true);
    }
  }
  const begin = useEffectEvent(start);
  useEffect(() => void begin(), []);

  // A host's new price must show before the viewer calls.
  useEvent('StarStateChanged', ({ type, id, ...prices }) => {
    if (member && sameId(id, member.id)) setMember(Object.assign(new User(), member, prices));
  });
  // The bar already shows the name.
  const hasFace = props.user?.profilePicture && !isChatFirst(props.viewFrom);
  const [known] = useState(() => (hasFace ? Object.assign(new User(), props.user) : undefined));
  return { member: member ?? known, isLoaded: member !== undefined, hasFailed, chat, retry: start };
}
