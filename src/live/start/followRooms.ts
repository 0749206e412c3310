import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { isIOS } from '@/platform/os';
import { joinAngelRadio } from '../openLiveRoom';

/** Brings the member to live rooms, from wherever in the app they are asked for. */
export function followRooms(screen: MainScreen): void {
  const { navigator } = screen;
  screen.listen('JoinAngelRadio', (room) => joinAngelRadio(room.user, room.navigator));
  // Whoever has ended a stream comes back to where they began it, and not to its settings.
  screen.listen('DismissStartStreamingSettingView', () =>
    isIOS ? navigator.dismissAllModals() : navigator.popToRoot(),
  );
}
