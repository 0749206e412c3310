import type { MessageType } from '@/realtime/liveMessages';
import type { RealTimeMessage } from '@/realtime/RealTimeMessage';

/** A message as the room knows it. */
export interface RoomMessage extends RealTimeMessage {
  type: MessageType;
  /** "@" and the member's own name, which stood before the text. */
  mention?: string;
  /** How many equal gifts followed each other. */
  totalCount?: number;
  /** Under which a picture of the member's own is on its way. */
  timeStamp?: number;
  message_picture_url?: string;
}

/** One in the conversation. Its key stays the same for as long as it stands there. */
export interface ChatLine extends RoomMessage {
  key: string;
}

/** Of whatever draws a line. */
export interface LineProps {
  line: ChatLine;
}
