/*
 * Sends a present through the conversation's model and reduces the result to yes or no. A success
 * reports the button click. Any other status hands the failure to `tellUngiven`, which is not
 * awaited, so the answer does not wait for it.
 */
import type { GiftRecord } from '@/core/config/gifts';
import { ChatRoomBtn } from '@/core/tracking/ButtonNames';
import type { User } from '@/models/User';
import { tellUngiven } from '@/ui/dialogs/tellUngiven';
import { useChat } from '../ChatContext';
import { SendGiftStatus } from './sendPresent';

/** Gives presents in a conversation, and answers whether that succeeded. Tells the member of failures. */
export function useGiving(buttonClickEvent: (button: string) => void) {
  const { model, navigator } = useChat();
  return async (present: GiftRecord, receiver?: User): Promise<boolean> => {
    const { status, failure } = await model.sendPresent(present, receiver);
    if (status === SendGiftStatus.Success) buttonClickEvent(ChatRoomBtn.SendPresent);
    else void tellUngiven(failure, navigator);
    return status === SendGiftStatus.Success;
  };
}
