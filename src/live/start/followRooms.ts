import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { joinAngelRadio } from '../openLiveRoom';

/** Opens live rooms for requests from anywhere in the app. */
export function followRooms(screen: MainScreen): void {
  screen.listen('JoinAngelRadio', (room) => joinAngelRadio(room.user, room.navigator));
}
