import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { joinAngelRadio } from '../openLiveRoom';

/** Brings the member to live rooms, from wherever in the app they are asked for. */
export function followRooms(screen: MainScreen): void {
  screen.listen('JoinAngelRadio', (room) => joinAngelRadio(room.user, room.navigator));
}
