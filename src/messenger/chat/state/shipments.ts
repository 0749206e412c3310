import { ApiClient } from '@/api/ApiClient';
import type { AudioSent } from '@/api/replies';
import { quietly } from '@/core/quietly';
import { updateUserCoin } from '@/core/session/member';
import type { Gift } from '@/models/Gift';
import { RoomHistory } from '@/models/RoomHistory';
import { removeFile } from '@/platform/files';
import type { UploadProgress } from '@/platform/http/types';
import type { VoiceFile } from '../components/ChatVoiceRecorder';
import type { ChatMessage } from './ChatMessage';
import { type ChatRoom, callsOf, type Price } from './ChatRoom';
import type { Delivery } from './outbox';

/** What the member sends, and how it reaches the server. */
export interface Shipment {
  content: Partial<ChatMessage>;
  deliver: (delivery: Delivery) => Promise<Partial<ChatMessage>>;
}

/** A charged message's answer says what is left of the cans; that of a voice, what the server has made of it. */
function settle(answer: unknown): Partial<ChatMessage> {
  const { coin, history } = (answer ?? {}) as Partial<AudioSent>;
  if (coin !== undefined) updateUserCoin(coin);
  return history ? { id: history.id, audio: history.audio } : {};
}

const share =
  ({ onProgress }: Delivery) =>
  ({ lengthComputable, loaded, total }: UploadProgress) => {
    if (lengthComputable) onProgress(loaded / total);
  };

export const shipments = {
  text: (room: ChatRoom, text: string, price: Price): Shipment => ({
    content: { text, roomType: callsOf(room).kinds.text },
    deliver: async () => settle(await callsOf(room).text(room.id, text, price)),
  }),

  sticker: (room: ChatRoom, gift: Gift, price: Price): Shipment => ({
    content: { gift, roomType: callsOf(room).kinds.sticker },
    deliver: async () => settle(await callsOf(room).sticker(room.id, gift.id ?? 0, price)),
  }),

  voice: (room: ChatRoom, { name, path, audio, duration }: VoiceFile, price: Price): Shipment => ({
    content: { audio, audioDuration: duration, roomType: RoomHistory.Type.Audio },
    async deliver(delivery) {
      const answer = await callsOf(room).voice?.(room.id, name, price, share(delivery));
      quietly(() => removeFile(path));
      return settle(answer);
    },
  }),

  picture: (room: ChatRoom, image: string): Shipment => ({
    content: { image, roomType: RoomHistory.Type.Image },
    async deliver(delivery) {
      const { id = 0 } = await ApiClient.sharedInstance().uploadPicture(image, share(delivery));
      if (delivery.isCancelled()) throw new Error('The picture was taken back');
      return settle(await callsOf(room).picture?.(room.id, id));
    },
  }),
};
