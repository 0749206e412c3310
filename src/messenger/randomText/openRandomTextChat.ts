/*
 * Enters the random chat at its start screen, which opens the connection.
 */
import type { Navigator } from '@/platform/navigator/types';
import { openScreen } from './state/openScreen';

export const openRandomTextChat = (navigator: Navigator): void =>
  openScreen(navigator, 'views.RandomTextChatView');
