/*
 * Keeps the red envelopes of a room: shows their countdowns and draws, lets a member draw from the
 * open one, and sends new ones. Lists arrive as a room event, and `look` turns the latest list
 * into the `shown` slice and plans its own next run. Drawing and sending both go through
 * `payOnce`, whose `arrive` callback takes an answer that comes after the call has failed. Names
 * in `grabbed` link the two halves: a drawn envelope is no longer offered.
 */
import { ApiClient } from '@/api/ApiClient';
import { ServerError } from '@/api/ServerError';
import { createSlice } from '@/core/createSlice';
import { payOnce } from '@/core/payOnce';
import { quietly } from '@/core/quietly';
import { reasonOf } from '@/core/reasonOf';
import { refreshUserCoin } from '@/core/refreshUserCoin';
import { changeUser, updateUserCoin } from '@/core/session/member';
import { type Id, session } from '@/core/session/state';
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
type Drawn = Awaited<ReturnType<typeof client.grabRedEnvelope>>;
type Given = Awaited<ReturnType<typeof client.sendRedEnvelope>>;

/** The amounts on offer; the first is the minimum. */
export const envelopeAmounts = () => session.user?.redEnvelopeConfig?.available_items ?? [];
/**
 * An empty list, a missing config and a first amount of 0 all lead to 888.
 */
export const leastEnvelope = () => envelopeAmounts()[0] || DEFAULT_LEAST;

/** Cans given to the whole room: the fastest members in the ten-second draw get some. */
export function createRedEnvelopes(room: LiveRoom) {
  const shown = createSlice<ShownEnvelopes>({ total: 0, secondsLeft: 0 });
  const grabbing = createSlice({ isGrabbing: false });
  // Kept apart from the list, so a new list that still holds a drawn envelope does not offer it
  // again.
  const grabbed = new Set<string>();
  let envelopes: readonly OpenEnvelope[] = [];
  // Cancels the planned run of `look`. Until one is planned there is nothing to cancel.
  let rest = () => {};

  /** Runs at each full second of the service's clock while an envelope is left. */
  function look() {
    // A new list or a finished draw also calls `look`. Without cancelling first, each such call
    // would start another chain of timers.
    rest();
    const now = serviceNow();
    shown.change(parseRedEnvelopes(envelopes, now, (name) => grabbed.has(name)));
    // At 300 ms past a full second the next run comes 700 ms later. Once all envelopes are over no
    // run is planned, and the next list starts the chain again.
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
    // Serves both the direct answer and a late one. The envelope is marked and the balance
    // refreshed even if the room has closed meanwhile; only the result panel needs an open room.
    function take({ get_reward: getReward = 0, total_rewards = 0, ...rest }: Drawn) {
      grabbed.add(envelopeName);
      quietly(refreshUserCoin);
      if (!room.isOpen) return;
      const { giver = {} } = rest;
      room.panels.showPanel('redEnvelopeResult', { giver, getReward, total_rewards });
    }
    const envelope = { room_history_id: room_history_id(), envelope_name: envelopeName };
    const answer = await payOnce(client.grabRedEnvelope, [envelope], { arrive: take });
    // Thrown before `take`, so the envelope stays unmarked and `grab` shows the text as a hint.
    if (!answer?.success) throw new ServerError({ message: Strings.tryAgainLater });
    take(answer);
  }

  /** Announces a red envelope that is already paid. */
  function announce(coin: number, payment?: Id) {
    const envelope = {
      name: 'red_envelope',
      gift_name: Strings.angelRadioView_redEnvelopes,
      coin,
      image: settings.RED_ENVELOPE_PICTURE_URL,
      version: 5,
      category: 'normal',
    };
    room.gifts.announce(envelope, payment);
  }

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
      // Set before the first await, so a second press cannot start another draw.
      grabbing.change({ isGrabbing: true });
      try {
        await draw(current);
      } catch (error) {
        room.handleShowAppHint({ icon: 'icon_report', text: reasonOf(error) });
      } finally {
        grabbing.change({ isGrabbing: false });
        // Hides a drawn envelope now instead of at the next second, and offers the next one if its
        // draw is already open.
        if (room.isOpen) look();
      }
    },

    /** Answers whether the cans were taken. Tells the member of failures. */
    async send(coin: number): Promise<boolean> {
      // Read once at the start, so the request and the terms of the payment name the same stream.
      const which = room_history_id();
      function give({ coin: left, g_level, payment }: Given) {
        // Compared with undefined because 0 is a real balance: whoever gives all 888 cans has 0
        // left.
        if (left !== undefined) updateUserCoin(left);
        if (g_level !== undefined) changeUser({ gLevel: g_level });
        // The amount belongs to the send that made this function. If 100 arrives late while 300 is
        // being sent, 100 is announced.
        announce(coin, payment);
      }
      /** By then the form may be open again. Another amount there was to replace this one. */
      function arrive(late: Given) {
        // Closes only the envelope form; another panel that the member has opened since then
        // stays.
        if (room.panels.get()?.name === 'redEnvelope') room.panels.close();
        give(late);
      }
      try {
        const envelope = { room_history_id: which, coin };
        const terms = { cans: coin, which, arrive };
        const answer = await payOnce(client.sendRedEnvelope, [envelope], terms);
        // Caught just below, so a refusal and a lost connection end alike: the member is told and
        // the caller gets false.
        if (!answer.success) throw new ServerError({ message: Strings.tryAgainLater });
        give(answer);
        return true;
      } catch (error) {
        void tellUngiven(error, room.navigator);
        return false;
      }
    },
  };
}
