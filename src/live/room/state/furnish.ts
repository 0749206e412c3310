/*
 * Fills the database for a room that has just been opened, using the host's entry and the
 * service's answer. Work wrapped in `quietly` isn't waited for, so `furnish` returns before it is
 * done. A restored room gets only the first half, up to the message configuration.
 */
import { getRadioRoomStickerDefaultText } from '@/core/config/stickers';
import { quietly } from '@/core/quietly';
import { type Id, session } from '@/core/session/state';
import { settings } from '@/core/settings';
import { AppsFlyerManager } from '@/core/tracking/AppsFlyerManager';
import { FirebaseManager } from '@/realtime/FirebaseManager';
import type { LiveRoom } from '../Room';
import { setupStreamerLevel } from '../streamerLevel';
import type { Access } from './access';

const database = FirebaseManager.sharedInstance();

function setupSticker(sticker: Record<string, unknown>): void {
  // An empty text falls back to the default as well. If that is empty too, no sticker is written.
  const hostText = sticker.hostText || getRadioRoomStickerDefaultText();
  if (hostText) database.setRadioRoomSticker({ ...sticker, hostText });
}

function setupBackgroundImage({ entry }: LiveRoom, hostId: Id): void {
  const { backgroundImage = '', backgroundPictureId } = entry;
  const { normal, url } = session.user?.profilePicture ?? {};
  // The chosen image goes first, then the normal size of the profile picture, then its plain
  // address, and at last an empty string. The flag passed below tells a chosen image from a
  // fallback.
  const shown = backgroundImage || normal?.url || url || '';
  database.setAngelCurrentBackground(hostId, shown, Boolean(backgroundImage), backgroundPictureId);
}

async function setupShareUrl(shareId: Id): Promise<void> {
  const link = await AppsFlyerManager.sharedInstance().generateShareLink('radio', {
    shareId: String(shareId),
  });
  if (link) database.setupShareUrl(link, `${settings.SHORT_LINK_URL}/liveStream/${shareId}`);
}

/** Writes to the database what a host's new room shows to everybody: level, sticker, background, topic. */
export function furnish(room: LiveRoom, { shareId, rtmConfig }: Access): void {
  const { entry, host } = room;
  const id = host.id ?? '';
  quietly(() => database.setAngelCurrentPanelBackground(id));
  quietly(() => database.setAngelCurrentCommentBlacklist(id));
  quietly(setupStreamerLevel);
  if (entry.selectedSticker) setupSticker(entry.selectedSticker);
  if (entry.radioCampaign) database.setMainRadioCampaign(entry.radioCampaign);
  database.setupRTMConfig(rtmConfig);
  // A restored room stops here, so its background, topic and share link are not written again.
  if (entry.isRestore) return;
  setupBackgroundImage(room, id);
  if (entry.roomTopic) database.setRadioRoomTopic(entry.roomTopic);
  if (shareId !== undefined) quietly(() => setupShareUrl(shareId));
}
