import { EventBus } from '@/core/EventBus';
import type { Navigator } from '@/platform/navigator/types';
import type { ChatroomProps } from '../screens';

declare module '@/core/EventBus' {
  interface Events {
    /** The member opens a conversation; its screen comes next. */
    ConversationOpens: ChatroomProps;
  }
}

/** Opens a conversation, after telling the messages tab and the loading of its entries. */
export function openConversation(passProps: ChatroomProps, navigator: Navigator): void {
  EventBus.emit('ConversationOpens', passProps);
  navigator.push({ screen: 'views.ChatroomViewV2', passProps });
}
