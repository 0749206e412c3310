/*
 * Brings the room's seats, shop and gifts together in one sheet. The receivers come from the seats
 * and the host; a fixed `to` or the member's choice settles which one `sendGift` gets. The page
 * that opens first is `tab`, or else the one of the current campaign. The envelope and the VIP row
 * depend on the member's own settings.
 */
import { useState } from 'react';
import { sameId } from '@/core/sameId';
import type { Id } from '@/core/session/state';
import { useEvent } from '@/core/useEvent';
import { useUser } from '@/core/useUser';
import type { PanelProps } from '../panels/createPanels';
import { PKStanding } from '../pk/PKStanding';
import { useButtonReport } from '../room/useButtonReport';
import { useRoom } from '../room/useRoom';
import { isLow } from '../state/lowScreen';
import { GiftReceiverCard } from './components/GiftReceiverCard';
import { OwnRun } from './components/OwnRun';
import { VipRow } from './components/VipRow';
import type { Receiver } from './createGifts';
import { GiftPanelBottom } from './GiftPanelBottom';
import { GiftSheet } from './GiftSheet';
import { LiveGiftPanel } from './LiveGiftPanel';
import { receiverIn, receiversOf } from './state/receivers';
import { useRoomShop } from './state/useRoomShop';

/**
 * Adds an entry to the shared list of panels by merging types, so this panel's options are
 * declared beside the panel itself.
 */
declare module '../panels/createPanels' {
  interface RoomPanels {
    /** Gifts for one member, or for one chosen there. `tab` is an event's or a category's page. */
    gift: { to?: Receiver; tab?: string };
  }
}

interface GiftPanelProps extends PanelProps {
  to?: Receiver;
  tab?: string;
}

/** The gifts of a live room. The stage above stays bright, since gifts play there. */
export default function GiftPanel({ to, tab, close }: GiftPanelProps) {
  const { campaigns, gifts, pk, seats, panels, navigator, isHostedBy } = useRoom();
  const me = useUser();
  const { onAir, onAirFeature } = seats.use();
  const { shop, isSoldOut } = useRoomShop();
  // Holds an id and not the receiver, since the list is built anew from the seats at each drawing.
  const [chosen, choose] = useState<Id>();
  // Fixed, so that gifts don't move when a contest begins or ends.
  const [isBelowStanding] = useState(() => pk.get().contest !== undefined);
  // Without the on-air feature the seats count as empty, and just `gifts.host()` is passed on.
  const receivers = receiversOf(onAirFeature ? onAir : {}, gifts.host());
  // `to` wins over any choice, and the sheet then lists nobody else.
  const receiver = to ?? receiverIn(receivers, chosen);
  // A sheet opened for one member closes when the blocking of that member changes, so no gift is
  // sent from an outdated sheet.
  useEvent('blockUserChanged', (id) => sameId(id, to?.id) && close());
  return (
    <GiftSheet
      receivers={to ? [to] : receivers}
      receiver={receiver}
      choose={choose}
      head={to && !isHostedBy(to.id) ? <GiftReceiverCard receiver={to} /> : undefined}
      mask={false}
      close={close}
    >
      <PKStanding />
      <LiveGiftPanel
        isLow={isLow && isBelowStanding}
        shop={shop}
        openAt={tab ?? campaigns.current()?.name_id}
        sendGift={(gift) => gifts.sendGift(gift, receiver)}
        isSoldOut={isSoldOut}
        openEnvelope={
          me?.redEnvelopeConfig?.enabled ? () => panels.showPanel('redEnvelope', {}) : undefined
        }
        navigator={navigator}
        buttonClickEvent={useButtonReport()}
      />
      {me?.enableVLevel && <VipRow navigator={navigator} />}
      <GiftPanelBottom navigator={navigator} showsPearls>
        <OwnRun />
      </GiftPanelBottom>
    </GiftSheet>
  );
}
