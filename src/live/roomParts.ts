import { createCampaigns } from './campaigns/createCampaigns';
import { createLeaders } from './campaigns/createLeaders';
import { createLikes } from './campaigns/createLikes';
import { createRedEnvelopes } from './campaigns/createRedEnvelopes';
import { createGifts } from './gifts/createGifts';
import { createSpecialGifts } from './gifts/createSpecialGifts';
import { createHost } from './host/createHost';
import { createEarMonitor } from './hostMenu/createEarMonitor';
import { createPictures } from './hostMenu/createPictures';
import { createSharing } from './hostMenu/createSharing';
import { createVote } from './hostMenu/createVote';
import { createKnight } from './knight/createKnight';
import { createBullets } from './messages/createBullets';
import { createCatnipWeight } from './messages/createCatnipWeight';
import { createLikeCover } from './messages/createLikeCover';
import { createMessages } from './messages/createMessages';
import { createMissions } from './missions/createMissions';
import { createReminders } from './missions/createReminders';
import { createMonster } from './monster/createMonster';
import { createMusic } from './music/createMusic';
import { createNotices } from './notices/createNotices';
import { createPanels } from './panels/createPanels';
import { createViewers } from './people/createViewers';
import { createPK } from './pk/createPK';
import { createConnection } from './room/createConnection';
import type { LiveRoom, RoomParts } from './room/Room';
import { createSeats } from './seats/createSeats';
import { createEventEffects } from './shows/createEventEffects';
import { createGiftBoom } from './shows/createGiftBoom';
import { createHourlyHint } from './shows/createHourlyHint';
import { createMarquees } from './shows/createMarquees';
import { createRoomLook } from './shows/createRoomLook';
import { createStreamerAnimations } from './shows/createStreamerAnimations';
import { createUserJoins } from './shows/createUserJoins';
import { createGuard } from './silence/createGuard';
import { createInput } from './toolbar/createInput';
import { createVideo } from './video/createVideo';

/**
 * The parts of every live room, in the order of their creation. Later parts may use earlier ones at once. They live as long
 * as the visit, also while the room is a bubble.
 */
export const roomParts: { [Part in keyof RoomParts]: (room: LiveRoom) => RoomParts[Part] } = {
  connection: createConnection,
  panels: createPanels,
  messages: createMessages,
  bullets: createBullets,
  likeCover: createLikeCover,
  catnipWeight: createCatnipWeight,
  seats: createSeats,
  input: createInput,
  gifts: createGifts,
  specialGifts: createSpecialGifts,
  hostInfo: createHost,
  viewers: createViewers,
  reminders: createReminders,
  guard: createGuard,
  missions: createMissions,
  notices: createNotices,
  earMonitor: createEarMonitor,
  pictures: createPictures,
  sharing: createSharing,
  vote: createVote,
  pk: createPK,
  knight: createKnight,
  video: createVideo,
  music: createMusic,
  redEnvelopes: createRedEnvelopes,
  monster: createMonster,
  giftBoom: createGiftBoom,
  userJoins: createUserJoins,
  marquees: createMarquees,
  campaigns: createCampaigns,
  leaders: createLeaders,
  likes: createLikes,
  look: createRoomLook,
  animations: createStreamerAnimations,
  eventEffects: createEventEffects,
  hourlyHint: createHourlyHint,
};
