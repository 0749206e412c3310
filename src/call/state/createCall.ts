/*
 * Runs one call from the opening of its screen to the end. Server answers, bus news, device events
 * and clock ticks reach the machine through happen(); `step` works out the next state and the
 * effects, and the table `run` carries those out, often answering with another happen(). The
 * closure holds what is not in the state: listeners, ringback tone, rating dialog and early news.
 * An outgoing call has no record until 'placed', and withCall skips effects that need one. open()
 * starts it all, and the function it returns ends it.
 */
import { Vibration } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { rejectAfter } from '@/api/rejectAfter';
import { retryUntilAnswered } from '@/api/retry';
import { isRefusal } from '@/api/ServerError';
import { InterstitialAds } from '@/core/ads/InterstitialAds';
import { EventBus, removeAll, type Subscription } from '@/core/EventBus';
import { createMachine, type RunEffects } from '@/core/effects';
import { NativeBridge } from '@/core/NativeBridge';
import { quietly } from '@/core/quietly';
import { reloadAngelCallCoupon } from '@/core/reloadAngelCallCoupon';
import { sameId } from '@/core/sameId';
import { takeCallStep } from '@/core/session/callState';
import { afterLiveRoom } from '@/core/session/liveRoom';
import { updateUserCoin } from '@/core/session/member';
import { type Id, session } from '@/core/session/state';
import { serviceNow } from '@/core/time/serviceClock';
import { CallingBtn } from '@/core/tracking/ButtonNames';
import { FootprintLogger } from '@/core/tracking/FootprintLogger';
import { CallEngine } from '@/media/calling/CallEngine';
import { CallRecordStore } from '@/media/calling/CallRecordStore';
import { CallingType, emitRecordListChanged } from '@/messenger/recordListChanged';
import type { RoomCall } from '@/models/RoomCall';
import { appState } from '@/platform/appState';
import { onDeviceEvent } from '@/platform/deviceEvents';
import { loadScreen } from '@/platform/navigator/screenCode';
import type { Navigator } from '@/platform/navigator/types';
import { runningTime } from '@/platform/runningTime';
import { offerCansReward } from '@/purchase/offerCansReward';
import { PurchaseController } from '@/purchase/PurchaseController';
import type { CallEvent } from '@/realtime/member/callEvents';
import { Alerts } from '@/ui/dialogs/Alerts';
import { PresetDialogs } from '@/ui/dialogs/PresetDialogs';
import type { CallingProps } from '../screens';
import { CallingRateFeedbackBuilder } from './CallingRateFeedbackBuilder';
import { CallTracker } from './CallTracker';
import { type Call, hasEnded, isProCall, openCall } from './call';
import { idOf, routesOf } from './callRoutes';
import { createCashier } from './createCashier';
import type { Effects } from './effects';
import { endOpenCalls, oldCallsEnded } from './endOpenCalls';
import { explain } from './explain';
import { mayTalkIn, mustPayToAnswer } from './premiumChat';
import { report } from './report';
import { startRingback } from './startRingback';
import { type Happenings, step } from './step';

declare module '@/core/EventBus' {
  interface Events {
    /** A call has lasted long enough for the member to have an opinion. */
    SuccessCall: 'after_star' | 'after_friend_call';
    /** The call's screen has gone. */
    CallingViewClosed: undefined;
    /** The member declined a call that needed a membership. */
    missed_star_call: RoomCall;
  }
}

/** Short enough to show every second. */
const TICK_MS = 250;
/** Without a network the call's screen closes after this. */
const PATIENCE_SECONDS = 3;

type Properties = CallingProps & {
  navigator: Navigator;
  buttonClickEvent: (name: string) => void;
};

/** One call: its events, and the app's reactions. */
export function createCall({ navigator, buttonClickEvent, ...opened }: Properties) {
  const client = ApiClient.sharedInstance();
  const isIncoming = opened.type === 'callIn';
  // Without a user all four terms are false. They are read once, so later changes of the user
  // don't alter them.
  const { isAngel, enableCallingFeedback, enableStarAddFriend, canLeaveStarTextMessage } =
    session.user ?? {};
  const terms = {
    isHost: Boolean(isAngel),
    ratesCalls: Boolean(enableCallingFeedback),
    makesFriends: Boolean(enableStarAddFriend),
    leavesTexts: Boolean(canLeaveStarTextMessage),
  };
  const call = createMachine<Call, number, Happenings, Effects>({
    initial: openCall(terms, runningTime(), isIncoming ? opened.roomCall : undefined),
    step,
    around: runningTime,
    // A function, because `run` is a const declared further down and reading it here at once would
    // throw.
    run: () => run,
    clocks: ['elapsed', 'callTime', 'talkSeconds', 'reports'],
    changed({ isRinging, isClosed }, before) {
      if (isRinging !== before.isRinging) ringBack(isRinging);
      if (isClosed && !before.isClosed) rest();
    },
  });
  const { happen } = call;
  // Turns a moment of the running clock into service time by its age. With the running clock at
  // 50000 and an answer at 20000 the age is 30000, so the result is the service's now less 30000.
  // An unanswered call keeps undefined.
  const onServiceClock = (time?: number) => time && serviceNow() - (runningTime() - time);
  let running: Subscription[] = [];
  let endRingback: (() => void) | undefined;
  let rating: CallingRateFeedbackBuilder | undefined;
  /** News that came before the server's answer with the call's id. */
  const early: CallEvent[] = [];
  const cashier = createCashier(happen);

  // Ends an earlier tone first, so two never sound together; endRingback is undefined while
  // nothing rings.
  function ringBack(isRinging: boolean) {
    endRingback?.();
    endRingback = isRinging ? startRingback(call.get().roomCall?.other?.id) : undefined;
  }

  /** Stops all listeners, and allows another call to open. */
  function rest() {
    removeAll(running);
    running = [];
    session.callingViewOpened = false;
  }

  /** Runs only with the server's record of the call. */
  const withCall =
    <Args extends unknown[]>(act: (roomCall: RoomCall, ...args: Args) => unknown) =>
    (...args: Args): void => {
      // The record is looked up when the effect runs, not when it is wrapped, so `run` can be
      // built before an outgoing call is placed.
      const { roomCall } = call.get();
      if (roomCall) quietly(() => act(roomCall, ...args));
    };

  /** Only members with a membership may answer paid calls. */
  const isWalled = () => isProCall(call.get()) && mustPayToAnswer();

  async function placeCall() {
    if (isIncoming) return;
    const { room, isVideoCall: is_video_call } = opened;
    const id = room.id ?? '';
    try {
      await oldCallsEnded();
      const placed = await (room.isRandomTextRoom
        ? client.randomTextRoomHistoriesCall(id)
        : client.roomHistoriesCall({ id, coupon_id: cashier.couponFor(room), is_video_call }));
      if (!placed) throw new Error('The server has placed no call');
      happen('placed', placed, session.user?.coin);
      // Has to follow 'placed', because hear() puts news back into `early` while the state has no
      // record. splice(0) empties the list and hands the news over in the order it came.
      early.splice(0).forEach(hear);
      const { mode, other } = placed;
      if (mode === 'professional' && other?.isAngel)
        FootprintLogger.logEvent(FootprintLogger.Events.CallAngel, other.name);
    } catch (error) {
      happen('refused', error);
      if (!isRefusal(error)) quietly(withdrawUnknown);
    }
  }

  /** A call may have been placed although its answer was lost, and would ring on. */
  const withdrawUnknown = () =>
    retryUntilAnswered(async () => {
      // The member may be in the next call by the time there is a connection.
      const isNext = call.get().isClosed && session.callState !== session.CallState.None;
      if (!isNext) await endOpenCalls();
    });

  // The checks stop at the first no: membership, then mayTalkIn(), then the microphone. So nobody
  // is asked for the microphone for a call they can't take.
  async function mayAnswer(): Promise<boolean> {
    if (isWalled()) {
      buttonClickEvent(CallingBtn.AcceptPayCall);
      void new PurchaseController(navigator).showIntro('star_premium');
      return false;
    }
    const { roomCall } = call.get();
    const isPayable = roomCall && (await mayTalkIn(roomCall, opened.isVideoCall, navigator));
    return (
      Boolean(isPayable) &&
      (await NativeBridge.recordPermission(() => PresetDialogs.micDialog(navigator)))
    );
  }

  /** The phone's own call screen may hold the call, too. */
  const endOnPhone = withCall((roomCall) => NativeBridge.hangupCallKit(idOf(roomCall)));

  // The machine gets an answer in both cases. After a no the phone's own screen is ended as well,
  // or it might go on showing the call.
  async function checkAnswer() {
    const isSo = await mayAnswer();
    if (!isSo) endOnPhone();
    happen('mayAnswer', isSo);
  }

  /** The service charges the rest when it hears of the end, perhaps much later. */
  const tellEnd = (roomCall: RoomCall, name: 'decline' | 'stop' | 'hangup') =>
    retryUntilAnswered(async () => {
      await routesOf(roomCall)[name](idOf(roomCall));
      // beFree() asks for the cans too, but perhaps before the service knew of the end, so they
      // are asked for again here once the call is over. A declined call skips this.
      if (name !== 'decline' && call.get().isOver) cashier.refreshCans(roomCall);
    });

  const leave = () => happen('leave');

  const run: RunEffects<Effects> = {
    place: () => void placeCall(),
    // Takes the record as an argument instead of from the state, so it also works for a call that
    // the state doesn't hold.
    withdraw: (roomCall) => quietly(() => routesOf(roomCall).stop(idOf(roomCall))),
    record: withCall((roomCall, name) =>
      CallRecordStore.sharedInstance().recordRoom(idOf(roomCall), name),
    ),
    note: withCall((roomCall, outcome) =>
      emitRecordListChanged(
        { ...roomCall, acceptTime: onServiceClock(call.get().answeredAt) },
        outcome,
        isIncoming ? CallingType.CallIn : CallingType.CallOut,
      ),
    ),
    tell: withCall(async (roomCall, name) => {
      if (name !== 'answer') return tellEnd(roomCall, name);
      // Chosen once before the retries, so each attempt sends the same coupon.
      const coupon = cashier.couponFor(roomCall);
      try {
        await retryUntilAnswered(() => routesOf(roomCall).answer(idOf(roomCall), coupon));
        buttonClickEvent(CallingBtn.Accept);
        if (coupon !== undefined) quietly(() => cashier.findCoupon(roomCall));
      } catch (error) {
        // The caller gave up at the same moment.
        if (isRefusal(error)) happen('signal', 'stop');
      }
    }),
    tellAndEnd: withCall(async (roomCall, name) => {
      // Waits 3 seconds at most and ignores a failure, so 'ended' comes even without a network.
      // The telling itself isn't cancelled and can still succeed later.
      await rejectAfter(PATIENCE_SECONDS, tellEnd(roomCall, name)).catch(() => {});
      happen('ended');
    }),
    checkAnswer: () => void checkAnswer(),
    // A live room may have gone on while the call was ringing.
    enterVoice: withCall((roomCall) =>
      afterLiveRoom(() => {
        // Checked here and not before, because the call may end while afterLiveRoom() waits.
        if (call.get().isOver) return;
        const engine = CallEngine.sharedInstance();
        if (opened.isVideoCall) engine.startVideoCall('CALL', roomCall);
        else engine.startCall('CALL', roomCall);
      }),
    ),
    mute: () => quietly(() => CallEngine.sharedInstance().mute(true)),
    leaveVoice() {
      CallEngine.sharedInstance().stopCall(opened.isVideoCall);
      endOnPhone();
      if (isProCall(call.get()) && call.get().roomCall?.other?.isAngel)
        void reloadAngelCallCoupon();
    },
    beFree() {
      void takeCallStep('endCall');
      // Even for unanswered calls: the answer may have crossed with the end.
      withCall(cashier.refreshCans)();
    },
    vibrate: () => Vibration.vibrate(),
    reportConnected: withCall((roomCall) => client.recordRoomCallTime(idOf(roomCall), 'connected')),
    reportTalk: withCall(async (roomCall) => {
      // Besides noting the talk, the answer can carry the balance and the order to end. A coin of
      // 0 is a balance and is stored; only undefined means that none was told.
      const { coin, stop } = await routesOf(roomCall).record(idOf(roomCall), 'oncall');
      if (coin !== undefined) updateUserCoin(coin);
      if (stop) happen('hangup');
    }),
    count: withCall((roomCall, collection) => CallTracker.trackCall(collection, roomCall)),

    findCoupon: withCall(cashier.findCoupon),
    charge: withCall(cashier.charge),
    askEarning: withCall(cashier.askEarning),
    guardCans: () => session.user?.blockCansIfNeeded(),

    explain: (what) =>
      explain(what, { navigator, leave, isFree: Boolean(call.get().bill.isCouponCall) }),
    tellFailure: (error) => Alerts.failure(error, leave),
    rate: withCall((roomCall) => {
      // Kept in `rating`, so goBack() can dismiss the dialog when the call's screen goes while it
      // is still open.
      rating = new CallingRateFeedbackBuilder(navigator).setRoomCall(roomCall).setClose(leave);
      rating.show();
    }),
    sendDecision: withCall(({ id = 0 }, decision) => client.roomDecide(id, { decision })),
    thankForCall: () =>
      EventBus.emit('SuccessCall', isProCall(call.get()) ? 'after_star' : 'after_friend_call'),
    goBack() {
      // Another call may have come before the rating.
      rating?.dismiss();
      // Closes also screens above the call, such as the store.
      navigator.close();
      // The state is still readable after the screen has closed. An unpaid call with an angel can
      // lead to both the ad and the offer of cans.
      if (!isProCall(call.get())) InterstitialAds.sharedInstance().show('CallEnd');
      if (call.get().roomCall?.other?.isAngel && !terms.isHost)
        void offerCansReward('CallingView', navigator);
    },
    tellDeclined: withCall((roomCall) => {
      buttonClickEvent(isWalled() ? CallingBtn.DeclinePayCall : CallingBtn.Decline);
      if (isWalled()) EventBus.emit('missed_star_call', roomCall);
    }),
  };

  /** Whether the news belong to this call. */
  const isMine = (id?: Id) => {
    const { roomCall } = call.get();
    return roomCall !== undefined && sameId(id, idOf(roomCall));
  };

  function hear(event: CallEvent) {
    // The id that counts depends on the record: random_text_rid for calls of the random text chat,
    // rid for the others. Without a record neither can be compared, so the event waits in `early`.
    // News of another call is dropped.
    const { roomCall } = call.get();
    if (!roomCall) early.push(event);
    else if (isMine(roomCall.isRandomTextRoomCall ? event.random_text_rid : event.rid))
      happen('signal', event.type);
  }

  /** The caller may have given up before this call was listening. */
  const checkRinging = withCall(async (roomCall) => {
    // Loads the record afresh, since the one passed to the screen may be older than the caller's
    // giving up. An end found here counts like a 'stop' event.
    const newest = await routesOf(roomCall).show(idOf(roomCall));
    if (newest && hasEnded(newest)) happen('signal', 'stop');
  });

  // Each subscription belongs in `running`, which rest() empties; one kept elsewhere would go on
  // calling happen() after the call.
  function listen() {
    const { addListener } = EventBus;
    const tick = () => happen('tick');
    const ticking = setInterval(tick, TICK_MS);
    running = [
      { remove: () => clearInterval(ticking) },
      // In the background timers may stop, voices don't.
      addListener('AgoraUserSpeaking', tick),
      addListener('ConnectionStateChange', (state) =>
        state === 'connected'
          ? happen('connected')
          : happen('otherGone', appState() !== 'background'),
      ),
      addListener('CallEvent', hear),
      // The answer of an earlier match's partner has an id.
      addListener(
        'decide',
        ({ success, mate_id }) => mate_id === undefined && happen('decided', Boolean(success)),
      ),
      addListener('DismissCallingViewIfNeeded', leave),
      addListener('AgoraNoMicrophone', () => PresetDialogs.micDialog(navigator)),
      onDeviceEvent('LeaveStarCall', ({ rid }) => isMine(rid) && happen('hangup')),
    ];
  }

  return {
    ...call,
    report: withCall((roomCall) => report(roomCall, navigator, () => happen('reported'))),

    /** Begins the call; the returned function ends it with its screen. */
    open() {
      NativeBridge.setFullScreen(true);
      // Listens before 'start', because 'start' can set off effects whose news would otherwise be
      // missed.
      listen();
      // The connection may be gone when it is asked.
      if (terms.ratesCalls) quietly(() => loadScreen('views.CallingRateFeedback'));
      happen('start');
      if (isIncoming) {
        // Comes before 'accept', so the machine knows of the coupon when it handles the answer.
        happen('couponTold', cashier.couponFor(opened.roomCall) !== undefined);
        // With acceptPhone the call is accepted at once. Otherwise it rings, and its record is
        // checked for an end.
        opened.acceptPhone ? happen('accept') : checkRinging();
      }
      return () => {
        // Comes first, since rest() follows from the closed state: whoever hears CallingViewClosed
        // finds callingViewOpened already false. The record stays in the state, so endOnPhone()
        // still knows the call.
        happen('close');
        endOnPhone();
        NativeBridge.setFullScreen(false);
        EventBus.emit('CallingViewClosed');
        cashier.report();
      };
    },
  };
}
