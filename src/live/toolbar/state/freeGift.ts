import { ApiClient } from '@/api/ApiClient';
import { session } from '@/core/session/state';
import { getFreeGiftCount, increaseFreeGiftCount } from '@/core/session/stored';
import { os } from '@/platform/os';
import { renewStock } from '../../gifts/stock';
import type { LiveRoom } from '../../room/Room';

/** After these numbers of free gifts the bundle offer opens. */
const OFFERED_AFTER = [2, 5, 7];

async function offerBundle(room: LiveRoom): Promise<void> {
  await increaseFreeGiftCount();
  if (!OFFERED_AFTER.includes(await getFreeGiftCount())) return;
  const { products } = await ApiClient.sharedInstance().getStairBundleInfo();
  if (!products?.[os]?.length || !room.isOpen) return;
  room.navigator.showModal({
    screen: 'views.StairBundleView',
    navigatorStyle: { navBarHidden: true },
  });
}

let isGiving = false;

/** Sends the day's free gift to the host. Two presses, on the hint and on the button, send only one. */
export async function sendFreeGift(room: LiveRoom): Promise<void> {
  const { freeGift } = session;
  room.reminders.dismissGiftHint();
  if (!freeGift || isGiving) return;
  isGiving = true;
  try {
    if (await room.gifts.sendGift(freeGift)) await offerBundle(room).catch(() => {});
    else renewStock(freeGift);
  } finally {
    isGiving = false;
  }
}
