/*
 * Gives the room's buttons two actions, both working on the room from the context. Each may first
 * ask through the one dialog of this hook, and `RadioManager` then does the actual ending or
 * minimizing.
 */
import { Strings } from '@/i18n/Strings';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { reportLastSound } from '../music/reportLastSound';
import { useOneDialog } from '../state/useOneDialog';
import { RadioManager } from './RadioManager';
import { useButtonReport } from './useButtonReport';
import { useRoom } from './useRoom';

/** The ways out of the open room: hosts end it, guests make it small and go on listening. */
export function useCloseRoom() {
  const room = useRoom();
  const ask = useOneDialog();
  const report = useButtonReport();

  async function leave() {
    const end = () => {
      // Reported first, while the room is still open.
      reportLastSound(room, report);
      RadioManager.end();
    };
    ask((await catalog()).streamerDestroyRoom(room.navigator, end));
  }
  async function minimize() {
    // A guest on the microphone gets a hint and stays in the room.
    if (room.seats.isOnMic()) {
      room.handleShowAppHint({
        icon: 'icon_report',
        text: Strings.angelRadioView_cantBeMinimizeWhileOnMic,
      });
      return;
    }
    // Only a guest who is still asking for a seat has to confirm; confirming withdraws the request
    // before the room shrinks.
    if (room.seats.get().part !== 'asks') return RadioManager.minimize();
    const dialogs = await catalog();
    ask(
      dialogs.onAirLeaveHint({
        navigator: room.navigator,
        cancelAction() {
          room.seats.leaveSeat();
          RadioManager.minimize();
        },
      }),
    );
  }
  return { leave, minimize };
}
