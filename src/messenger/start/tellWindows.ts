import { EventBus } from '@/core/EventBus';
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { joinWindows } from '@/platform/otherWindows';

/** The service tells the member's other phones what they send, but knows the windows of a browser as one. */
const tell = joinWindows('sent-entries', () => EventBus.emit('updateRoomList'));

export function tellWindows(screen: MainScreen): void {
  for (const name of ['recordListChanged', 'likeUser'] as const)
    screen.listen(name, () => tell(''));
}
