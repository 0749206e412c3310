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

/** The conversation that the member has with somebody. */
export async function findChat(userId: Id): Promise<RoomCall | undefined> {
  const chat = await client().fetchRoomByOther({ other_user_id: userId });
  return chat?.id ? chat : undefined;
}

const likeEachOther = ({ liked, likedByOther }: User) => Boolean(liked && likedByOther);

/** What the opener's list says of the moment may be old by now. */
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

/** Loads somebody's profile, and the chat with them, which tells whether the two are friends. */
export function useProfile(props: ProfileProps) {
  const { userId = '' } = props;
  const [member, setMember] = useState<User>();
  const [chat, setChat] = useState<RoomCall>();
  const [hasFailed, setFailed] = useState(false);

  async function start() {
    setFailed(false);
    const found = findChat(userId);
    // Whether it matters that there is no answer is known later.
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

  // A host's new price, which whoever was about to call has just read.
  useEvent('StarStateChanged', ({ type, id, ...prices }) => {
    if (member && sameId(id, member.id)) setMember(Object.assign(new User(), member, prices));
  });
  // A name without a face is in the bar already.
  const hasFace = props.user?.profilePicture && !isChatFirst(props.viewFrom);
  const [known] = useState(() => (hasFace ? Object.assign(new User(), props.user) : undefined));
  return { member: member ?? known, isLoaded: member !== undefined, hasFailed, chat, retry: start };
}
