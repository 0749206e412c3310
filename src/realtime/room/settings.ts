import type { Id } from '@/core/session/state';
import { settings } from '@/core/settings';
import { liveDatabase } from '../database/databases';
import { RTMManager } from '../RTMManager';
import { openRoom } from './OpenRoom';
import type { RoomNode, RtmConfig } from './RoomNode';

/*
 * The host's settings for the open room. Without an open room nothing is written. The functions don't wait for the
 * result.
 */

const child = (name: string) => openRoom()?.node.child(name);
const shared = (node: string, hostId: Id) => liveDatabase.child(node, hostId);

const setting =
  <K extends keyof RoomNode>(name: K) =>
  (value: RoomNode[K]): void =>
    void child(name)?.set(value);

export const setRadioRoomTopic = setting('topic');
export const setRadioRoomSticker = setting('sticker');
export const setRadioStreamerMute = setting('streamer_mute');
export const setRadioRoomStreamerLevel = setting('streamer_level');
export const setVideoStreamingInfo = setting('video_streaming_info');
export const setHostSelectBackground = setting('host_select_background');
export const setShowRankUser = setting('show_rank_user');
export const setRoomEffect = setting('room_effect');
export const setupKnightSkinFlag = setting('knight_skin_flag');

/** Both hosts' totals before their contest. */
export const setOnPKGiftInfo = (initial: Record<string, number>): void =>
  void child('pk_info')?.update(initial);

export function setPKInvite(id: Id, invitation: Record<string, unknown>): void {
  child('pk_invites')?.child(id).set(invitation);
}

export function setMainRadioCampaign(campaign?: RoomNode['radio_campaign']): void {
  if (campaign) child('radio_campaign')?.set(campaign);
}

export function setupShareUrl(url: string, velmarUrl: string): void {
  openRoom()?.node.update({ share_url: url, velmar_share_url: velmarUrl });
}

export function setupRTMConfig(config?: RtmConfig): void {
  const room = openRoom();
  if (!room || !config) return;
  room.rtmConfig = config;
  room.node.child('rtm_config').set(config);
  RTMManager.sharedInstance().setRTMSendersAndListeners(config);
}

const cover = (url: string) => ({ resize_mode: 'cover', url });

/** Shows a background in the room and, if wanted, in the host's next ones. Resolves after both writes. */
export function setAngelCurrentBackground(
  hostId: Id,
  url: string,
  keep: boolean,
  backgroundPictureId?: Id,
) {
  if (!openRoom()) return [];
  return [
    shared('radio_background', hostId).set(keep ? { ...cover(url), backgroundPictureId } : null),
    child('background_image')?.set(cover(url)),
  ];
}

/** Removes a background that breaks the rules. Rejects if it may still be there. */
export const forceRemoveBackgroundImage = (hostId: Id) =>
  Promise.all(setAngelCurrentBackground(hostId, settings.DEFAULT_ROOM_BACKGROUND_URL, false));

export function clearStreamBackground(hostId: Id): void {
  shared('radio_background', hostId).remove();
}

/** Copies the host's saved panel background into the room. */
export async function setAngelCurrentPanelBackground(hostId: Id): Promise<void> {
  const background = child('panel_background_image');
  await background?.set(await shared('radio_panel_background', hostId).read());
}

/** Copies the members whom the host has barred earlier into the room. */
export async function setAngelCurrentCommentBlacklist(hostId: Id): Promise<void> {
  const blacklist = child('comment_blacklist');
  const members = await shared('radio_comment_blacklist_by_streamer', hostId).read();
  if (members) await blacklist?.set(members);
}
