import { ApiClient } from '@/api/ApiClient';
import type { AudioSent } from '@/api/replies';
import { Once } from '@/api/route';
import { isRefusal } from '@/api/ServerError';
import { quietly } from '@/core/quietly';
import { refreshUserCoin } from '@/core/refreshUserCoin';
import { updateUserCoin } from '@/core/session/member';
import type { Id } from '@/core/session/state';
import type { Gift } from '@/models/Gift';
import { removeFile } from '@/platform/files';
import type { UploadProgress } from '@/platform/http/types';
import { type Charge, type ChatRoom, callsOf, type Price } from '../ChatRoom';
import type { ChatMessage } from './ChatMessage';
import type { Delivery, Shipment } from './createOutbox';
import type { VoiceFile } from './recording';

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

/** Cans may have been spent on another phone: a refusal renews the balance. */
async function pay({ price }: Charge, sending?: Promise<unknown>): Promise<Partial<ChatMessage>> {
  try {
    return settle(await sending);
  } catch (error) {
    if (price && isRefusal(error)) await refreshUserCoin().catch(() => {});
    throw error;
  }
}

const share =
  ({ change }: Delivery) =>
  ({ lengthComputable, loaded, total }: UploadProgress) => {
    if (lengthComputable) change({ progress: loaded / total });
  };

const chargeOf = (price: Price): Charge => ({ price, once: price === null ? 'free' : new Once() });

export const shipments = {
  text(room: ChatRoom, text: string, price: Price): Shipment {
    const charge = chargeOf(price);
    return {
      content: { kind: 'message', text },
      deliver: () => pay(charge, callsOf(room).text(room.id, text, charge)),
    };
  },

  sticker(room: ChatRoom, gift: Gift, price: Price): Shipment {
    const charge = chargeOf(price);
    return {
      content: { kind: 'gift', gift },
      deliver: () => pay(charge, callsOf(room).sticker(room.id, gift.id ?? 0, charge)),
    };
  },

  voice(room: ChatRoom, { name, path, audio, duration }: VoiceFile, price: Price): Shipment {
    const charge = chargeOf(price);
    return {
      content: { kind: 'audio', audio, audioDuration: duration },
      deliver: async (delivery) =>
        pay(charge, callsOf(room).voice?.(room.id, name, charge, share(delivery))),
      release: () => quietly(() => removeFile(path)),
    };
  },

  picture(room: ChatRoom, image: string): Shipment {
    /** The uploaded picture's id: repeated attempts upload it only once. */
    let id: Id | undefined;
    return {
      content: { kind: 'picture', image },
      async deliver(delivery) {
        id ??= (await ApiClient.sharedInstance().uploadPicture(image, share(delivery))).id ?? 0;
        if (delivery.isCancelled()) throw new Error('The picture was taken back');
        delivery.change({ picture: { id: Number(id) } });
        return settle(await callsOf(room).picture?.(room.id, id));
      },
    };
  },
};
