import { ApiClient } from '@/api/ApiClient';
import { isRefusal, ServerError } from '@/api/ServerError';
import { createSlice } from '@/core/createSlice';
import { payOnce } from '@/core/payOnce';
import { quietly } from '@/core/quietly';
import { reasonOf } from '@/core/reasonOf';
import { refreshUserCoin } from '@/core/refreshUserCoin';
import { changeUser, updateUserCoin } from '@/core/session/member';
import { session } from '@/core/session/state';
import { settings } from '@/core/settings';
import { serviceNow } from '@/core/time/serviceClock';
import { SECOND } from '@/core/time/units';
import { Strings } from '@/i18n/Strings';
import type { OpenEnvelope } from '@/realtime/room/tellEnvelopes';
import { tellUngiven } from '@/ui/dialogs/tellUngiven';
import type { LiveRoom } from '../room/Room';
import { haveNews, parseRedEnvelopes, type ShownEnvelopes } from './state/redEnvelopes';

declare module '../room/Room' {
  interface RoomParts {
    redEnvelopes: ReturnType<typeof createRedEnvelopes>;
  }
}

const DEFAULT_LEAST = 888;
const NOT_YET_MS = 5_000;

const client = ApiClient.sharedInstance();

/** The amounts on offer; the first is the minimum. */
export const envelopeAmounts = () => session.user?.redEnvelopeConfig?.available_items ?? [];
export const leastEnvelope = () => envelopeAmounts()[0] || DEFAULT_LEAST;

/** Cans given to the whole room: the fastest members in the ten-second draw get some. */
export function createRedEnvelopes(room: LiveRoom) {
  const shown = createSlice<ShownEnvelopes>({ total: 0, secondsLeft: 0 });
  const grabbing = createSlice({ isGrabbing: false });
  const grabbed = new Set<string>();
  let envelopes: readonly OpenEnvelope[] = [];
  let rest = () => {};

  /** Runs at each full second of the service's clock while an envelope is left. */
  function look() {
    rest();
    const now = serviceNow();
    shown.change(parseRedEnvelopes(envelopes, now, (name) => grabbed.has(name)));
    if (haveNews(envelopes, now)) rest = room.after(SECOND - (now % SECOND), look);
  }
  room.hear({
    RadioRoomRedEnvelopes(list) {
      envelopes = list || [];
      look();
    },
  });

  const room_history_id = () => room.about.get().roomHistoryId ?? '';

  async function draw({ envelopeName }: OpenEnvelope): Promise<void> {
    const {
      success,
      get_reward = 0,
      ...rest
    } = (await client.grabRedEnvelope({
      room_history_id: room_history_id(),
      envelope_name: envelopeName,
    })) ?? {};
    if (!success) throw new ServerError({ message: Strings.tryAgainLater });
    grabbed.add(envelopeName);
    quietly(refreshUserCoin);
    if (!room.isOpen) return;
    const { giver = {}, total_rewards = 0 } = rest;
    room.panels.showPanel('redEnvelopeResult', { giver, getReward: get_reward, total_rewards });
  }

  /** Announces a red envelope that is already paid. */
  const announce = (coin: number) =>
    room.gifts.announce({
      name: 'red_envelope',
      gift_name: Strings.angelRadioView_redEnvelopes,
      coin,
      image: settings.RED_ENVELOPE_PICTURE_URL,
      version: 5,
      category: 'normal',
    });

  return {
    shown,
    grabbing,

    /** Before the draw only a hint appears. A failed draw can be repeated until it ends. */
    async grab(): Promise<void> {
      const { current } = shown.get();
      if (!current) {
        const text = Strings.angelRadioView_redEnvelopesNotYet;
        room.handleShowAppHint({ icon: 'icon_report', text, timeout: NOT_YET_MS });
        return;
      }
      if (grabbing.get().isGrabbing) return;
      grabbing.change({ isGrabbing: true });
      try {
        await draw(current);
      } catch (error) {
        // The cans may have arrived although the answer was lost.
        if (!isRefusal(error)) quietly(refreshUserCoin);
        room.handleShowAppHint({ icon: 'icon_report', text: reasonOf(error) });
      } finally {
        grabbing.change({ isGrabbing: false });
        if (room.isOpen) look();
      }
    },

    /** Answers whether the cans were taken. Tells the member of failures. */
    async send(coin: number): Promise<boolean> {
      try {
        const envelope = { room_history_id: room_history_id(), coin };
        const answer = await payOnce(client.sendRedEnvelope, [envelope], { cans: coin });
        if (!answer.success) throw new ServerError({ message: Strings.tryAgainLater });
        if (answer.coin !== undefined) updateUserCoin(answer.coin);
        if (answer.g_level !== undefined) changeUser({ gLevel: answer.g_level });
        announce(coin);
        return true;
      } catch (error) {
        void tellUngiven(error, room.navigator);
        return false;
      }
    },
  };
}
