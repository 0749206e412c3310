import { shouldSendFirebaseRTMEveryMessage } from '@/core/config/liveRooms';
import { quietly } from '@/core/quietly';
import { sameId } from '@/core/sameId';
import { session } from '@/core/session/state';
import { runningTime } from '@/platform/runningTime';
import type { RealTimeMessage } from '../RealTimeMessage';
import { RTMManager, RTMType } from '../RTMManager';
import { addGift } from './addGift';
import { messageStamp } from './messageStamp';
import { knownRoom, type OpenRoom, openRoom } from './OpenRoom';
import type { GiftInfo } from './RoomNode';

/** From this VIP level on, every entry of the member is announced. */
const WELCOMED_LEVEL = 5;

/** A line that takes longer to the database has waited for a connection. */
const LATE_MS = 5_000;

/**
 * Sends a message to its room on every channel that the configuration and the room name. Paid ones arrive even if the
 * member has left.
 */
export async function sendRealTimeMessage(message: RealTimeMessage): Promise<void> {
  const room = knownRoom(message.room_id);
  if (!room) return;

  if (message.type === 'join' && sameId(message.user?.id, session.user?.id)) {
    // The count shows whether the member is new here.
    await room.counted;
    // Members who leave at once are not announced.
    if (room !== openRoom()) return;
    if (!room.mayTellJoin && (session.user?.vipBadgeLevel ?? 0) < WELCOMED_LEVEL) return;
  }
  room.mayTellJoin = false;

  const messageUUID = `${session.user?.id}-${messageStamp()}`;
  const sent = { ...withoutHiddenBadge(message), messageUUID };
  sendToDatabase(room, sent);
  sendToChannel(room, sent);
  if (sent.type === 'gift') addToTotals(room, sent);
}

function withoutHiddenBadge(message: RealTimeMessage): RealTimeMessage {
  const isHidden = session.user?.hideBadge && message.type !== 'BulletComment';
  if (!isHidden || !message.user) return message;
  return { ...message, user: { ...message.user, vipBadgeLevel: 0 } };
}

/**
 * Stores a line. If that took long, newer lines hide it from members who load only the latest, so it is stored again.
 * Devices know the copy by its `messageUUID`.
 */
function add(write: () => Promise<unknown>): void {
  const began = runningTime();
  quietly(async () => {
    await write();
    if (runningTime() - began > LATE_MS) await write();
  });
}

const addToV1 = ({ node }: OpenRoom, message: RealTimeMessage) =>
  add(() => node.child('messages').push(message));

function sendToDatabase(room: OpenRoom, message: RealTimeMessage) {
  const version = session.config?.radio_message_version?.send;
  const isPlain = message.type === 'message' && !shouldSendFirebaseRTMEveryMessage();
  if ((version === 'all' || version === 'v1') && !isPlain) addToV1(room, message);
  if (version !== 'all' && version !== 'v2') return;
  const key = () => `${messageStamp()}-${Math.round(Math.random() * 1000)}`;
  add(() => room.node.child('messages_v2').update({ [key()]: message }));
}

function sendToChannel(room: OpenRoom, message: RealTimeMessage) {
  const { rtmConfig } = room;
  const usesChannel = rtmConfig.send?.some(
    (type) => type === RTMType.Agora || type === RTMType.Pubnub,
  );
  if (message.type === 'join' || !usesChannel) return;
  const sending =
    room === openRoom()
      ? RTMManager.sharedInstance().sendMessage(message)
      : Promise.reject(new Error('The channel was left'));
  sending.catch(() => {
    if (session.config?.rtm_action_config?.send_firebase) addToV1(room, message);
  });
}

function addToTotals({ node, updatesGifts }: OpenRoom, message: RealTimeMessage) {
  if (message.gift?.name === 'red_envelope' || updatesGifts === false || updatesGifts === 'no')
    return;
  node.child('gift_info').change<GiftInfo>((totals) => addGift(totals, message));
}
