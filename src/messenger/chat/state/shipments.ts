import { ApiClient } from '@/api/ApiClient';
import type { AudioSent } from '@/api/replies';
import { Once } from '@/api/route';
import { isRefusal } from '@/api/ServerError';
import { refreshUserCoin } from '@/core/refreshUserCoin';
import { updateUserCoin } from '@/core/session/member';
import type { EntryKind } from '@/models/entryKinds';
import type { UploadProgress } from '@/platform/http/types';
import { type Charge, type ChatRoom, callsOf } from '../ChatRoom';
import { type ChatMessage, ownFile } from './ChatMessage';
import type { Delivery } from './createOutbox';

type Shipment = (
  room: ChatRoom,
  entry: ChatMessage,
  charge: Charge,
  delivery: Delivery,
) => Promise<unknown> | undefined;

const share =
  ({ change }: Delivery) =>
  ({ lengthComputable, loaded, total }: UploadProgress) => {
    if (lengthComputable) change({ progress: loaded / total });
  };

/** How each kind of entry that members send reaches the service. */
const shipments: Partial<Record<EntryKind, Shipment>> = {
  message: (room, { text = '' }, charge) => callsOf(room).text(room.id, text, charge),

  gift: (room, { gift }, charge) => callsOf(room).sticker(room.id, gift?.id ?? 0, charge),

  audio: (room, { file = '' }, charge, delivery) =>
    callsOf(room).voice?.(room.id, file, charge, share(delivery)),

  async picture(room, entry, charge, delivery) {
    let { picture } = entry;
    if (!picture?.id) {
      const once = new Once(`${charge.once.key}-picture`);
      const { uploadPicture } = ApiClient.sharedInstance();
      picture = await uploadPicture(ownFile(entry) ?? '', share(delivery), once);
      // It is shown from now on if the file here is only a copy, which goes as soon as the picture has arrived.
      delivery.change({ picture });
    }
    if (delivery.isCancelled()) throw new Error('The picture was taken back');
    return callsOf(room).picture?.(room.id, picture.id ?? 0, charge);
  },
};

/**
 * The answer to a charged message has the new balance, that to a voice the server's file with its length, which the
 * other member sees.
 */
function settle(answer: unknown): Partial<ChatMessage> {
  const { coin, history } = (answer ?? {}) as Partial<AudioSent>;
  if (coin !== undefined) updateUserCoin(coin);
  if (!history) return {};
  const { id, audio, audio_duration: audioDuration } = history;
  return { id, audio, ...(audioDuration !== undefined && { audioDuration }) };
}

/** Sends an entry, and answers what the service has changed of it. However often it is sent, it arrives once. */
export async function ship(
  room: ChatRoom,
  entry: ChatMessage,
  delivery: Delivery,
): Promise<Partial<ChatMessage>> {
  const { _id: key, kind, agreedPrice: price = null } = entry;
  const once = new Once(key, price ? 'paid' : 'free');
  try {
    return settle(await shipments[kind]?.(room, entry, { price, once }, delivery));
  } catch (error) {
    // Cans may have been spent on another phone.
    if (price && isRefusal(error)) await refreshUserCoin().catch(() => {});
    throw error;
  }
}
