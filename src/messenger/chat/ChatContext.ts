import { createContext, useContext } from 'react';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import type { ChatroomViewModel } from './ChatroomViewModel';
import type { StarLikeStatus } from './starLike';
import type { Sender } from './state/ChatMessage';
import type { VoicePlayer } from './voicePlayer';

/** The open conversation, for its entries. It stays the same object while they come and go. */
export interface Chat {
  model: ChatroomViewModel;
  player: VoicePlayer;
  navigator: Navigator;
  isStar: boolean;
  isClan: boolean;
  /** The partner of a random text chat stays unknown until that is paid for. */
  isLocked: boolean;
  starLikeStatus: StarLikeStatus;
  call: () => void;
  openProfile: (member?: Partial<User>) => void;
  /** Makes a veiled like readable. */
  unlock: () => void;
}

const ChatContext = createContext<Chat | undefined>(undefined);
export const ChatProvider = ChatContext.Provider;

export function useChat(): Chat {
  const chat = useContext(ChatContext);
  if (!chat) throw new Error('There is no conversation around this entry');
  return chat;
}

/** How screen readers call the partner: somebody unknown has no name, and a masked one is no word. */
export const spokenName = ({ isLocked }: Pick<Chat, 'isLocked'>, { name }: Sender) =>
  isLocked ? Strings.randomTextChatStranger : name;
