import { EventBus } from '@/core/EventBus';
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { joinWindows } from '@/platform/otherWindows';

/** The service tells the member's other phones of sent entries, but not a browser's other windows. */
const tell = joinWindows('sent-entries', () => EventBus.emit('updateRoomList'));

export function tellWindows(screen: MainScreen): void {
  for (const name of ['recordListChanged', 'likeUser'] as const)
    screen.listen(name, () => tell(''));
}
