/*
 * Asks a guest in a sheet whether to go to the opponent's room; the first item loads that host's
 * user and jumps there. Whatever fails on the way ends in one alert.
 */
import { ApiClient } from '@/api/ApiClient';
import { fetchLocation } from '@/core/location';
import { Strings } from '@/i18n/Strings';
import { ActionSheet } from '@/ui/dialogs/ActionSheet';
import { Alerts } from '@/ui/dialogs/Alerts';
import { jumpToOtherRoom } from '../../room/jumpToOtherRoom';
import type { LiveRoom } from '../../room/Room';
import type { Contestant } from './Contest';

async function go(room: LiveRoom, { user_id }: Contestant): Promise<void> {
  // The position is optional: without it the request carries view_from alone.
  const position = await fetchLocation().catch(() => ({}));
  const user = await ApiClient.sharedInstance()
    .fetchProfessionUser(user_id, { ...position, view_from: 'stream_pk' })
    .catch(() => undefined);
  // The member may have left by now.
  if (!room.isOpen) return;
  // A failed request and a refused jump look the same to the guest.
  if (!user || !jumpToOtherRoom(room, user))
    Alerts.alert(Strings.angelRadioView_pkCanNotGoOther, '', Strings.ok);
}

/** Offers guests the opponent's room. */
export const offerOtherRoom = (room: LiveRoom, opponent: Contestant): void =>
  ActionSheet.show(
    { title: Strings.angelRadioView_pkGoOtherTitle, items: [Strings.angelRadioView_pkGoOtherRoom] },
    (index) => index === 0 && void go(room, opponent),
    room.navigator,
  );
