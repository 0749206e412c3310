/*
 * Decides whether a member may call or write to another, and opens the calling view or the chat.
 * Calls from lists and profiles need a room from the server first, while calls from a conversation
 * already have one. Between the press and the call stand gates and dialogs. A dialog gives no
 * answer back but receives a callback that resumes the route, and the routes that must be judged
 * anew repeat their checks there. Failed dial requests end in an alert.
 */
import { ApiClient } from '@/api/ApiClient';
import { ServerError } from '@/api/ServerError';
import { isPremiumChatFreemium } from '@/core/config/paidChat';
import { EventBus } from '@/core/EventBus';
import { hasCans } from '@/core/hasCans';
import { reloadAngelCallCoupon } from '@/core/reloadAngelCallCoupon';
import { isSeeking, leaveLine } from '@/core/session/callState';
import { liveRoom } from '@/core/session/liveRoom';
import { type Id, session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { joinAngelRadio } from '@/live/openLiveRoom';
import { callPrice } from '@/models/callPrice';
import { Room } from '@/models/Room';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { PurchaseController } from '@/purchase/PurchaseController';
import { Alerts } from '@/ui/dialogs/Alerts';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import type { CalledRoom } from '../screens';
import { type Dial, hasMicrophone, isVerified, passes, starGates } from './gates';
import { openCallingView } from './openCallingView';
import { openCallPaywall } from './paywall';
import { isStillFree, mayTalkIn, mayTalkToHosts } from './premiumChat';

/**
 * Merges the event into the bus's own type, so that emitters and listeners are checked against
 * this payload.
 */
declare module '@/core/EventBus' {
  interface Events {
    /** A host's prices differ from those in the lists. */
    StarStateChanged: {
      type: 'price_change';
      id?: Id;
      angelPricePerMin?: number;
      angelVideoPricePerMin?: number;
    };
  }
}

const client = () => ApiClient.sharedInstance();

/**
 * A null room opens nothing and shows nothing.
 */
const call = (room: CalledRoom | null, navigator: Navigator, isVideoCall: boolean) =>
  room && openCallingView(navigator, { type: 'callOut', room, isVideoCall });

/** Asks first when the call would end a minimized live room. */
async function leavingLiveRoom(navigator: Navigator, goOn: () => void): Promise<void> {
  if (liveRoom.get().phase !== 'minimized') return goOn();
  const { dialogTemplates_radioRoomTitle, dialogTemplates_radioRoomDesc1 } = Strings;
  const { leaveRadioRoomDialog } = await catalog();
  // Going on is left to the dialog's callback, so this function does not wait for the member's
  // answer.
  leaveRadioRoomDialog(
    navigator,
    dialogTemplates_radioRoomTitle,
    dialogTemplates_radioRoomDesc1,
    goOn,
  );
}

/**
 * Places a voice call without the gates and the price question of callStar.
 */
async function dialWithCoupon(target: User, navigator: Navigator): Promise<void> {
  if (!(await isStillFree(target, false))) return;
  try {
    const room = await client().dialProfession(target.id ?? '', { using_coupon: true });
    call(room, navigator, false);
  } catch (error) {
    Alerts.failure(error);
    // Another phone may have used it.
    void reloadAngelCallCoupon();
  }
}

/**
 * Creates the room on the server, then compares prices before opening the call. Expects the gates
 * to have been passed.
 */
async function dialStar({ target, navigator, isVideo }: Dial): Promise<void> {
  try {
    const room = await client().dialProfession(target.id ?? '', {
      is_angel_freemium: Boolean(target.isAngel && isPremiumChatFreemium()),
      is_video_call: isVideo,
    });
    const other = room?.other;
    // Only the price of the pressed kind of call counts: a voice call listed at 20 and answered
    // with 25 stops here, but a changed video price would not stop it. Stars other than hosts are
    // not compared.
    if (!target.isAngel || callPrice(other, isVideo) === callPrice(target, isVideo)) {
      call(room, navigator, isVideo);
      return;
    }
    // Members never pay a price they have not seen. The next press uses the new one.
    const { id, angelPricePerMin, angelVideoPricePerMin } = other ?? {};
    const prices = { angelPricePerMin, angelVideoPricePerMin };
    // Changes the caller's own object, so that the next press compares 25 with 25 and gets
    // through.
    Object.assign(target, prices);
    // Reaches the holders of other copies of this host, who can find theirs by the id.
    EventBus.emit('StarStateChanged', { type: 'price_change', id, ...prices });
    const { angelPriceChangeAlert_title, angelPriceChangeAlert_desc, confirm } = Strings;
    const { alert } = await catalog();
    alert(angelPriceChangeAlert_title, angelPriceChangeAlert_desc, { text: confirm }, navigator);
  } catch (error) {
    Alerts.failure(error);
  }
}

async function callStar(dial: Dial): Promise<void> {
  const { target, navigator, isVideo } = dial;
  // Comes before the gates, which would stop a coupon's owner who lacks a membership, or ask one
  // in the line to leave it first.
  if (target.isAngel && session.user?.isAngelCallCouponAvailable(target))
    return dialWithCoupon(target, navigator);
  if (!(await passes(dial, starGates))) return;
  // Only hosts have a price to agree to. For other stars this is falsy without asking the user
  // model.
  const isAsked =
    target.isAngel &&
    (await session.user?.shouldShowAngelPrice(callPrice(target, isVideo), isVideo));
  if (!isAsked) return dialStar(dial);
  // The member's cans may be spent while the dialog is open.
  const agreed = { ...dial, pressedIn: {} };
  const { callAngelPriceDialog } = await catalog();
  // Accepting runs the gates again but not the price question, so the member is asked once.
  callAngelPriceDialog(
    target,
    async () => (await passes(agreed, starGates)) && dialStar(agreed),
    navigator,
    isVideo,
  );
}

/** In paid conversations stars other than hosts may require a payment or a membership. */
function mayCallStar({ mode, other, isPro, isFree }: CalledRoom, navigator: Navigator): boolean {
  const { membership, starBuyWallConfig } = session.user ?? {};
  // A pro or free room is open to members without a membership, but `pay_to_reply` closes it
  // again: free with that setting on still leads to the paywall.
  const isOpen = (isPro || isFree) && !starBuyWallConfig?.pay_to_reply;
  // Hosts pass here because mayTalkIn, which runs before, judges their price and the member's
  // cans.
  if (mode !== 'professional' || other?.isAngel || membership?.is_star_premium || isOpen)
    return true;
  openCallPaywall(navigator);
  return false;
}

async function callRoom(room: CalledRoom, navigator: Navigator, isVideo = false): Promise<void> {
  if (!isVerified({ navigator })) return;
  if (room.state === Room.State.BeUnfriended) {
    Alerts.alert(Strings.chatroomV2_disableCallOut, Strings.chatroomV2_blockStar);
    return;
  }
  if (isSeeking()) {
    const { leaveSeekingDialog } = await catalog();
    // Starts over from the top, since the room or the member may have changed meanwhile. Leaving
    // the line must come first, or the new run would find the member still seeking and show the
    // same dialog.
    const goOn = () => {
      leaveLine();
      void callRoom(room, navigator, isVideo);
    };
    leaveSeekingDialog(goOn, navigator);
    return;
  }
  // The room and the kind of call reach these gates through closures; `passes` itself gets just
  // the navigator, as there is no target from a list.
  const isOpen = await passes({ navigator }, [
    hasMicrophone,
    () => mayTalkIn(room, isVideo, navigator),
    () => mayCallStar(room, navigator),
  ]);
  // Asked last, so that nobody gives up a live room for a call that a gate then refuses. callStar
  // in `dialing` asks this before its gates.
  if (isOpen) await leavingLiveRoom(navigator, () => call(room, navigator, isVideo));
}

/** Opens a conversation with paid messages. */
async function openPaidChat(
  target: User,
  navigator: Navigator,
  request: { is_angel_freemium: boolean; is_angel_message: boolean },
): Promise<boolean> {
  try {
    const room = await client().dialProfession(target.id ?? '', {
      ...request,
      is_video_call: false,
    });
    // Thrown into the catch below, so an answer without a usable room gives the same alert and the
    // same false as a failed request.
    if (!room?.id) throw new ServerError({ message: Strings.somethingWrong });
    const passProps = {
      viewFrom: 'star',
      roomId: room.id,
      roomCall: room,
      isStar: true,
      ...(request.is_angel_message && { sendMessageFromAngel: true }),
    };
    navigator.push({ screen: 'views.ChatroomViewV2', passProps });
    return true;
  } catch (error) {
    Alerts.failure(error);
    return false;
  }
}

/** All ways to call another member, with their conditions. */
export const dialing = {
  /** Calls a star or a host from a list, a profile or a post. */
  callStar(
    target: User,
    navigator: Navigator,
    isVideo = false,
    contentType?: string,
    viewFrom?: string,
  ): void {
    const pressedIn = { contentType, viewFrom, initIntroIndex: 'CallOnlineList' } as const;
    // Returns at once. Callers learn the outcome only from the screens and dialogs that follow.
    void leavingLiveRoom(navigator, () => callStar({ target, navigator, isVideo, pressedIn }));
  },

  /** Calls the other member of a conversation. */
  callRoom,

  /** A host's first call is free. */
  async callFreeAngel(target: User, navigator: Navigator): Promise<void> {
    const { angelCallInDialog } = await catalog();
    // Nothing is requested until the dialog runs this.
    const dial = async () => {
      try {
        const reply = await client().dialFreeProfession(target.id ?? '', {});
        // The answer has three forms: null does nothing, a Room opens a voice call, and anything
        // else is read as the host's radio to join. The test needs a real Room instance; a plain
        // object with the same fields would be taken for a radio.
        if (!reply || reply instanceof Room) return call(reply, navigator, false);
        const { peep_room_history_id: peepRoomHistoryId, peep_roomname: peepRoomName } = reply;
        // Writes the radio's id and name onto the caller's target, not onto a copy.
        joinAngelRadio(Object.assign(target, { peepRoomHistoryId, peepRoomName }), navigator);
      } catch (error) {
        Alerts.failure(error);
      }
    };
    angelCallInDialog(target, dial, navigator);
  },

  /** Opens a host's chat with a member. Answers whether that succeeded. */
  async sendMessageFromAngel(target: User, navigator: Navigator): Promise<boolean> {
    const { isAngel, membership } = session.user ?? {};
    // Members who are not hosts get false without any message.
    if (!isAngel) return false;
    if (membership?.is_star_premium)
      return openPaidChat(target, navigator, { is_angel_freemium: false, is_angel_message: true });
    // Not awaited: the answer is false right away, and a purchase made there does not resume
    // opening the chat.
    void new PurchaseController(navigator).showIntro('star_premium');
    return false;
  },

  /** Opens a member's chat with a host. */
  async createRoomFromUser(target: User, navigator: Navigator): Promise<void> {
    const { premiumChatConfig } = session.user ?? {};
    // Ends silently when the other is no host or paid messages are off; the later refusals each
    // lead to a paywall, a check or a dialog.
    if (!target.isAngel || !premiumChatConfig?.enable_message) return;
    if (!mayTalkToHosts()) return openCallPaywall(navigator);
    if (!isVerified({ navigator })) return;
    // A missing price counts as 0 cans.
    const price = premiumChatConfig.message_price ?? 0;
    if (!(await hasCans(price))) {
      (await catalog()).sendMessageAngelNoCansDialog(price, navigator);
      return;
    }
    // The result is dropped, since a failure has already been shown by then.
    await openPaidChat(target, navigator, {
      is_angel_freemium: isPremiumChatFreemium(),
      is_angel_message: false,
    });
  },
};
