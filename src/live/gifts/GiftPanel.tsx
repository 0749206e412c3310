import { Strings } from '@/i18n/Strings';
import { PresentList } from '@/messenger/PresentList';
import type { PanelProps } from '../panels/createPanels';
import { PanelSheet } from '../panels/PanelSheet';
import { useButtonReport } from '../room/useButtonReport';
import { useRoom } from '../room/useRoom';
import type { Receiver } from './createGifts';

declare module '../panels/createPanels' {
  interface RoomPanels {
    /** For somebody on a seat, or for whoever is chosen there. */
    gift: { to?: Receiver; tab?: string };
  }
}

export default function GiftPanel({ to, close }: { to?: Receiver } & PanelProps) {
  const { gifts, about, navigator } = useRoom();
  return (
    <PanelSheet title={Strings.liveComment_giftToHost} close={close}>
      <PresentList
        navigator={navigator}
        regionId={about.get().regionId}
        onAngelPresentSend={(gift) => gifts.sendGift(gift, to)}
        buttonClickEvent={useButtonReport()}
      />
    </PanelSheet>
  );
}
