import type { GiftRecord } from '@/core/config/gifts';
import { ChatRoomBtn } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import { takeFromStock } from '@/live/gifts/stock';
import type { User } from '@/models/User';
import { Alerts } from '@/ui/dialogs/Alerts';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { useChat } from '../ChatContext';
import { SendGiftStatus } from './sendPresent';

/** Gives presents in a conversation, and answers whether they were taken. What is in the way, the member is told. */
export function useGiving(buttonClickEvent: (button: string) => void) {
  const { model, navigator } = useChat();
  return async (present: GiftRecord, receiver?: User): Promise<boolean> => {
    const { status, refusal } = await model.sendPresent(present, receiver);
    if (status === SendGiftStatus.Success) {
      buttonClickEvent(ChatRoomBtn.SendPresent);
      takeFromStock(present);
    }
    if (status === SendGiftStatus.Failed)
      Alerts.alert(refusal ?? Strings.cantConnect, '', Strings.tryAgainLater);
    if (status === SendGiftStatus.NoCoin)
      (await catalog()).sendGiftNoCansDialog(present.coin ?? 0, navigator);
    return status === SendGiftStatus.Success;
  };
}
