/*
 * Turns one seat's entry into two handlers, for a press on the seat and for its exit button. Both
 * branch on whether the entry is the member's own: their own seat opens their card and is left
 * directly, while another's opens the gift panel and is freed only after a choice in a sheet.
 */
import { equalMe } from '@/core/session/member';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { ActionSheetBuilder } from '@/ui/dialogs/ActionSheetBuilder';
import { useRoom } from '../../room/useRoom';
import { useOneDialog } from '../../state/useOneDialog';
import type { OnAirEntry } from '../seating';

/** The actions of a seat, and of its exit button. */
export function useSeatActions({ id = '', username = '', avatar, gender }: OnAirEntry) {
  const { panels, seats, navigator } = useRoom();
  const ask = useOneDialog();
  const isMe = equalMe({ id });

  function open() {
    if (isMe) panels.showPanel('memberCard', { id, name: username, avatar, gender });
    else panels.showPanel('gift', { to: { id, name: username, avatar, gender } });
  }
  /** Members leave at once. Removing somebody else asks first. */
  function leave() {
    // For a host, or an entry already at Cancel, leaveSeat does nothing.
    if (isMe) return seats.leaveSeat();
    const sheet = new ActionSheetBuilder(navigator)
      .setCancelable(true)
      .setSubTitle(Strings.formatString(Strings.angelRadioView_kickUserOut, username))
      .addOptions([
        {
          text: Strings.angelRadioView_kickUserOutButton,
          optionStyle: { color: getTheme().text.danger },
        },
      ])
      .setSelectCallback(() => void seats.removeFromSeat(id));
    ask(sheet.show());
  }
  return { open, leave };
}
