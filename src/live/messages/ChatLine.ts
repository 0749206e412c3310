import type { Decoration } from '@/core/decorations/LiveReward';
import type { MessageType } from '@/realtime/liveMessages';
import type { MessageSender, RealTimeMessage } from '@/realtime/RealTimeMessage';

/** Who says it, with everything they wear. */
export interface Speaker extends MessageSender {
  name?: string;
  avatar?: string;
  /** True for a man. */
  gender?: boolean;
  gLevel?: number;
  isAdmin?: boolean;
  official?: boolean;
  groupId?: number | string | null;
  groupBadge?: { text?: string; url?: string };
  /** 1 to 3: the place among those who have given the host most. */
  donatorsRanking?: number;
  panelAvatarBorder?: string;
  message_avatar_border?: string;
  user_badges?: string[];
  /** They don't want their VIP level to be seen. */
  hideBadge?: boolean;
  background?: string;
  border?: { color?: string | string[]; corner_images?: Decoration['corner_images'] };
  join_effect?: string;
  join_effect_animation?: {
    url?: string;
    border_color?: string[];
    background_color?: string[];
  };
}

/** A message as the room knows it. */
export interface RoomMessage extends RealTimeMessage {
  type: MessageType;
  user?: Speaker;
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
