/*
 * Opens the gift sheet for a receiver who is already chosen. The sheet shows a reduced copy of the
 * member, while `useGiving` gets the full `User` together with the present.
 */
import { GiftPanelBottom } from '@/live/gifts/GiftPanelBottom';
import { GiftSheet } from '@/live/gifts/GiftSheet';
import { LiveGiftPanel } from '@/live/gifts/LiveGiftPanel';
import type { User } from '@/models/User';
import { useChat } from '../ChatContext';
import { useGiving } from '../state/useGiving';

interface ClanGiftSheetProps {
  receiver: User;
  close: () => void;
  buttonClickEvent: (button: string) => void;
}

/** A present for one member of the clan, which everybody there sees. */
export function ClanGiftSheet({ receiver, close, buttonClickEvent }: ClanGiftSheetProps) {
  const { navigator } = useChat();
  const give = useGiving(buttonClickEvent);
  const { id = '', name, gender, profilePicture } = receiver;
  // The sheet takes the picture as a plain address in `avatar`, which is undefined for a member
  // without one. This one object is both the whole list and the selection.
  const shown = { id, name, gender, avatar: profilePicture?.thumb?.url };
  return (
    <GiftSheet receivers={[shown]} receiver={shown} close={close}>
      <LiveGiftPanel
        shop={{ place: 'clan' }}
        sendGift={(present) => give(present, receiver)}
        navigator={navigator}
        buttonClickEvent={buttonClickEvent}
      />
      <GiftPanelBottom navigator={navigator} />
    </GiftSheet>
  );
}
