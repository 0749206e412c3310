/*
 * Connects the state machine of a match call with the app around it. Events from the socket, the
 * voice engine, the device and the buttons all enter through `happen`; `step` works out the next
 * state, and the effects it asks for are carried out by `run`. The screen calls `open` once to set
 * up the device and start listening, and the function it returns ends the call. `id` and the
 * machine are shared by all parts, so one object serves one partner only.
 */
import { Vibration } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { InterstitialAds } from '@/core/ads/InterstitialAds';
import { EventBus, removeAll, type Subscription } from '@/core/EventBus';
import { createMachine, type RunEffects } from '@/core/effects';
import { NativeBridge } from '@/core/NativeBridge';
import { quietly } from '@/core/quietly';
import { refreshUserCoin } from '@/core/refreshUserCoin';
import { sameId } from '@/core/sameId';
import { takeCallStep } from '@/core/session/callState';
import { session } from '@/core/session/state';
import { EventTracker } from '@/core/tracking/EventTracker';
import { AutoMatch } from '@/core/tracking/TrackingEvents';
import type { ScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import { KivoLiveManager } from '@/lobby/KivoLiveManager';
import { CallEngine } from '@/media/calling/CallEngine';
import { CallRecordStore } from '@/media/calling/CallRecordStore';
import { Mate } from '@/models/Mate';
import { ModelMapper } from '@/models/ModelMapper';
import { onDeviceEvent } from '@/platform/deviceEvents';
import type { Navigator } from '@/platform/navigator/types';
import { runningTime } from '@/platform/runningTime';
import { SocketManager } from '@/realtime/SocketManager';
import { Alerts } from '@/ui/dialogs/Alerts';
import { PresetDialogs } from '@/ui/dialogs/PresetDialogs';
import { MatchManager } from '../../MatchManager';
import { CallType, Reason } from '../../state/MatchTabEnums';
import { openMatchCall } from '../openMatchCall';
import { saidYes } from '../saidYes';
import { type MatchCall, openCall } from './call';
import { confirmTalk } from './confirmTalk';
import { createFilterTicket } from './createFilterTicket';
import type { Effects, Happenings } from './effects';
import { askForReport, complain, offerBlock, warn } from './reports';
import { step } from './step';
import { termsOf } from './termsOf';

/**
 * Adds the events to the interface of the bus, so that their names and payloads are checked
 * wherever they are used.
 */
declare module '@/core/EventBus' {
  interface Events {
    /** A match has ended as a friendship. */
    GoodMatch: undefined;
    /** A match has ended without one, after so many seconds of talk. */
    EndMatch: number;
    /** There may be a new conversation. */
    updateRoomList: undefined;
  }
}

/** Short enough to show every second. */
const TICK_MS = 250;
/** The partner's other calls: do they keep them busy? */
const BUSY: Readonly<Record<string, boolean>> = {
  other_incoming: true,
  other_connected: true,
  other_idle: false,
};

/** One match call: its events, and the app's reactions. */
export function createMatchCall(
  mate: Mate,
  navigator: Navigator,
  groupMatchEvent: ScreenTracking['groupMatchEvent'],
) {
  const socket = SocketManager.sharedInstance();
  const manager = MatchManager.shareInstance();
  const client = ApiClient.sharedInstance();
  const id = mate.id ?? '';
  const partnerId = mate.user?.id;
  // A mate with a list of users is a group, which is pinged and hung up in ways of its own.
  const isGroup = Boolean(mate.users?.length);
  const call = createMachine<MatchCall, number, Happenings, Effects>({
    initial: openCall(termsOf(mate), socket.isConnected(), runningTime()),
    step,
    around: runningTime,
    // Given as a function because `run` is defined further down and can't be read yet at this
    // point.
    run: () => run,
    clocks: ['elapsed', 'seconds', 'talkingTime'],
    // The listeners go as soon as the state is closed, whichever event closed it. The friends'
    // call may lie above this screen, and the old call must not react to its events.
    changed(state) {
      if (state.isClosed) rest();
    },
  });
  const { happen } = call;
  const filterTicket = createFilterTicket();
  let running: Subscription[] = [];

  // May run again at any time, since the list is empty after the first round.
  function rest() {
    removeAll(running);
    running = [];
  }

  const complaint = { mate, navigator, happen };

  // The effects by name. They hold no rules about when they are due; that is decided in `step`.
  const run: RunEffects<Effects> = {
    vibrate: () => Vibration.vibrate(),
    record: (name) => CallRecordStore.sharedInstance().recordMate(id, name),
    clearScreen() {
      navigator.dismissLightBox();
      KivoLiveManager.shareInstance().closeLiveStream();
    },
    enterVoice() {
      CallEngine.sharedInstance().startCall('MATE', mate);
      socket.joinRoomEvent(id);
    },
    leaveVoice() {
      CallEngine.sharedInstance().stopCall();
      NativeBridge.hangupCallKit(id);
      quietly(refreshUserCoin);
    },
    confirmTalk() {
      NativeBridge.updateCallKitDisplay(Strings.matchTimeDesc1);
      void confirmTalk(mate);
    },
    reportTalk() {
      if (isGroup) groupMatchEvent('GroupMatchPing', id);
      else quietly(() => client.recordMate(id, 'oncall'));
    },
    useFilterTicket: () => void filterTicket(),
    // An error takes precedence over `leave`. If neither is set, the partner is still there and
    // nothing happens.
    checkOnline: () =>
      socket.checkOnline(id, ({ leave, error }) => {
        if (error) happen('forgotten');
        else if (leave) happen('partnerGone');
      }),
    unlockStarTab: () => session.user?.setStarUnlockMissionCompletedFlag(),

    useMatchTicket: (hasHungUp, seconds) => void manager.updateMatchTicket(hasHungUp, seconds),
    hangup() {
      if (isGroup) manager.hangupGroupChat(id);
      else socket.hangup({ type: 'shake', mate_id: id, to: partnerId, reason: Reason.StopMatch });
    },
    leaveRoom: () => manager.leaveRoom(mate),
    clearHangupRecord: () => manager.clearHangupRecord(CallType.Normal),
    warn: () => quietly(() => warn(complaint)),
    askForReport: () => quietly(() => askForReport(complaint)),

    // A yes is stored before it is sent, so that a restart in between still finds it. A no needs
    // no trace, and its loss is not reported back.
    decide(answer) {
      if (answer === 'no') return socket.decide(id, answer);
      saidYes.keep(id);
      socket.decidePromise(id, answer, () => happen('unsent'));
    },
    approve() {
      saidYes.keep(id);
      socket.agree(id, () => happen('approved'));
    },
    explain: (failure) =>
      Alerts.alert(Strings.cantConnect, failure === 'isUnsent' ? Strings.checkInternet : undefined),
    // The record becomes a `Mate` and gets a call screen of its own. `beFree` goes along, so the
    // manager hears that the call is over when that second screen closes. A record that can't be
    // mapped opens nothing.
    goOn(next) {
      const friend = ModelMapper(next, Mate);
      if (friend) openMatchCall(friend, navigator, run.beFree);
    },

    beFree: () => manager.happen('over'),
    // The manager is freed before the screens are popped, so the match tab doesn't come back while
    // it still counts this call as running.
    backToTab(hasAd) {
      run.beFree();
      navigator.popToRoot();
      if (hasAd) InterstitialAds.sharedInstance().show('MatchEnd');
      // Nobody is asked how they like the app after somebody whom they had to report.
      if (!call.get().hasReported) EventBus.emit('ActivityEnded', 'end_matchcall');
    },
    endMatch: (seconds) => EventBus.emit('EndMatch', seconds),
    goodMatch: () => EventBus.emit('GoodMatch'),
    cancelRematch: () => EventTracker.trackEvent(AutoMatch.Cancel),
    rematch() {
      EventTracker.trackEvent(AutoMatch.Trigger);
      manager.retry();
    },
  };

  function listen() {
    const { addListener } = EventBus;
    // The clocks show whole seconds, so four ticks a second keep the display at most about 250 ms
    // behind. A tick every 1000 ms could skip a number when it comes late.
    const ticking = setInterval(() => happen('tick'), TICK_MS);
    // The timer is wrapped as a subscription, so `rest` stops it together with the listeners.
    running = [
      { remove: () => clearInterval(ticking) },
      addListener('AgoraUserJoined', () => happen('joined')),
      addListener('ConnectionStateChange', (state) => run.record(`Connection-${state}`)),
      addListener('CallEvent', ({ rid, type }) => {
        // The lookup has three outcomes: `true` and `false` are both passed on, as `other_idle`
        // ends the busy state, and `undefined` drops event types that aren't listed.
        const isBusy = BUSY[type];
        if (sameId(rid, id) && isBusy !== undefined) happen('busy', isBusy);
      }),
      addListener('decide', (answer) => {
        // The bus carries answers for other matches too, so the id is compared before anything
        // else.
        if (!sameId(answer.mate_id, id)) return;
        // A refusal is passed on without taking the step. Only a success asks `takeCallStep`, and
        // if that declines, the connection is stopped instead of moving this call on.
        if (!answer.success || takeCallStep('meetPartner')) happen('decided', answer);
        // The member may have begun another call since.
        else socket.stopConnecting(id);
      }),
      addListener('DismissCallingViewIfNeeded', () => happen('called')),
      addListener('AgoraNoMicrophone', () => PresetDialogs.micDialog(navigator)),
      addListener('hangup', (ended) => sameId(ended.id, id) && happen('partnerHungUp')),
      addListener('blocked_notify', (by) => sameId(by, partnerId) && happen('blocked')),
      addListener('SocketManagerState', (state) => happen('connection', state === 'connect')),
      onDeviceEvent('LeaveStarCall', ({ mate }) => sameId(mate?.id, id) && happen('hangup')),
    ];
  }

  // The machine's own members are spread in, which is where the screen gets `happen`, `timed` and
  // `useStill`.
  return {
    ...call,
    /** The member wants to report or block the partner while the call goes on. */
    complain() {
      // After a report only blocking is left to offer. `stays` marks a complaint made while the
      // talk goes on.
      if (call.get().hasReported) offerBlock(complaint);
      else complain(complaint, { stays: true });
    },

    /** Begins the call; the result belongs to the end of its screen. */
    open() {
      // Only friends keep the loudspeaker as it was.
      if (!call.get().terms.isContinued) session.speackerEnabled = false;
      // A swipe back would close the screen past its controls.
      navigator.setStyle({ disabledBackGesture: true });
      NativeBridge.setFullScreen(true);
      NativeBridge.silenceCallKit(id);
      listen();
      // `close` comes first, so the machine can still act on it. The listeners aren't removed here
      // but through `changed`. A friends' call may have left a new conversation, hence the event
      // for the list of rooms.
      return () => {
        happen('close');
        NativeBridge.setFullScreen(false);
        if (call.get().terms.isContinued) EventBus.emit('updateRoomList');
      };
    },
  };
}
