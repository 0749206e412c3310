import type { MessageType } from '@/realtime/liveMessages';
import type { RealTimeMessage } from '@/realtime/RealTimeMessage';

/** A message that was checked. */
export interface RoomMessage extends RealTimeMessage {
  type: MessageType;
  /** "@" and the member's own name, cut from the start of the text. */
  mention?: string;
  /** The number of equal gifts in a row. */
  totalCount?: number;
  /** Identifies the member's own picture while it is uploaded. */
  timeStamp?: number;
  message_picture_url?: string;
}

/** A line of the conversation. Its key never changes. */
export interface ChatLine extends RoomMessage {
  key: string;
}

/** For a line's component. */
export interface LineProps {
  line: ChatLine;
}
