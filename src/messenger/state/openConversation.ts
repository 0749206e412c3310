import { EventBus } from '@/core/EventBus';
import type { Navigator } from '@/platform/navigator/types';
import type { ChatroomProps } from '../screens';

declare module '@/core/EventBus' {
  interface Events {
    /** The member opens a conversation; its screen comes next. */
    ConversationOpens: ChatroomProps;
  }
}

/** Opens a conversation, of which its row in the open messages tab and whoever loads its entries hear at once. */
export function openConversation(passProps: ChatroomProps, navigator: Navigator): void {
  EventBus.emit('ConversationOpens', passProps);
  navigator.push({ screen: 'views.ChatroomViewV2', passProps });
}
