/*
 * Asks the service for entry to a room and brings its different answers into one `Access`.
 * Listeners pass the check of their cans and then join the history that the room already names.
 * Hosts either rejoin their last stream or dial a new one in two requests, and both ways end in
 * `named`, which refuses an answer without a room. `giveBack` is the counterpart on leaving and
 * needs the ids that were obtained here.
 */
import { ApiClient } from '@/api/ApiClient';
import { ServerError } from '@/api/ServerError';
import { shouldBlockPoorUserEnterRadio } from '@/core/config/liveRooms';
import { hasCans } from '@/core/hasCans';
import { TooFewCans } from '@/core/payOnce';
import { quietly } from '@/core/quietly';
import type { Id } from '@/core/session/state';
import { settings } from '@/core/settings';
import { Strings } from '@/i18n/Strings';
import type { AgoraToken } from '@/models/AgoraToken';
import type { About, LiveRoom } from '../Room';
import { bonusLikes } from './bonusLikes';

/** What the service answers to a member who joins or opens a room. */
export interface Access extends Partial<About> {
  roomHistoryId: Id;
  roomName: string;
  token?: string;
  shareId?: Id;
  rtmConfig?: { send?: string[]; listen?: string[] };
}

const client = ApiClient.sharedInstance();

/**
 * An absent or empty token gives `usesTokens: false`, and then `changeClientRole` takes the wanted
 * role without renewing a token.
 */
const byToken = (agora?: AgoraToken) => ({
  token: agora?.token,
  usesTokens: Boolean(agora?.token),
  projectId: agora?.projectId,
});

/**
 * Rejects with `TooFewCans` if the member can't pay for listening: before joining, and when a minimized room returns.
 */
export async function checkCans({ host }: LiveRoom): Promise<void> {
  // A host without a price counts as 0. The balance is asked for only when the setting blocks poor
  // users, so otherwise nothing is awaited here but the setting.
  const price = host.angelPeepPricePerMin ?? 0;
  if (shouldBlockPoorUserEnterRadio() && !(await hasCans(price))) throw new TooFewCans(price);
}

export async function listenTo(room: LiveRoom): Promise<Access> {
  // Comes before the request, so that a member who can't pay is never entered as a listener.
  await checkCans(room);
  const { roomHistoryId = '', roomName = '' } = room.about.get();
  const info = await client.roomHistoriesListenHistoriesJoin(roomHistoryId);
  return {
    roomHistoryId,
    roomName,
    listenId: info?.listenHistory?.id,
    regionId: info?.regionId,
    ...byToken(info?.agora),
  };
}

/** Starts the host's stream, or rejoins the interrupted one. */
export async function openStream({ entry }: LiveRoom): Promise<Access> {
  // A restored stream keeps its history: the service is asked for the old room, and no topic or
  // background is sent.
  if (entry.isRestore) {
    const last = await client.rejoinLastStream({ room_history_id: entry.roomHistoryId ?? '' });
    const { peepRoomHistoryId, peepRoomName, regionId, agora, rtmConfig } = last ?? {};
    return named(peepRoomHistoryId, peepRoomName, { regionId, rtmConfig, ...byToken(agora) });
  }
  const studio = await client.dialFreeProfession(settings.LIVE_PROFESSION_ID, {
    stream_title: entry.roomTopic,
    background_picture_id: entry.backgroundPictureId,
  });
  const id = studio && 'id' in studio ? studio.id : undefined;
  // The call refers to the studio dialed just before, so the two requests can't run side by side.
  const reply = await client.roomHistoriesCall({ id: id ?? '', bonus_likes: bonusLikes() });
  const { call, regionId, agora, shareId, rtmConfig } = reply ?? {};
  return named(call?.id, call?.roomname, { regionId, shareId, rtmConfig, ...byToken(agora) });
}

function named(id: Id | undefined, roomName: string | undefined, rest: Partial<Access>): Access {
  // An id of 0 would pass, but an empty name is refused like a missing one.
  if (id === undefined || !roomName)
    throw new ServerError({ message: Strings.liveTabView_liveCreateFail });
  return { ...rest, roomHistoryId: id, roomName };
}

/** Tells the service in the background that the member has left. */
export function giveBack({ isHost }: LiveRoom, { roomHistoryId, listenId }: Partial<About>): void {
  if (roomHistoryId === undefined) return;
  // Hosts end the stream for everybody. A listener needs the `listenId` from joining; without it
  // nothing is sent.
  if (isHost) quietly(() => client.endStream({ room_history_id: roomHistoryId }));
  else if (listenId !== undefined)
    quietly(() => client.roomHistoriesListenHistoriesLeave(roomHistoryId, listenId));
}
