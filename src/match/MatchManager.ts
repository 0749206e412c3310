/*
 * Joins the search line, fast pass, presenter, punishment and tickets into one shared object.
 * After `create`, news from the event bus, the phone state and presence flows into the line or is
 * announced to those who follow single steps. `destroy` stops the search and ends the
 * subscriptions, but the object stays, and `create` can start it again.
 */
import { EventBus, removeAll, type Subscription } from '@/core/EventBus';
import { followPresence } from '@/core/session/followPresence';
import { CallRecordStore } from '@/media/calling/CallRecordStore';
import { onAppState, type PhoneState } from '@/platform/appState';
import { SocketManager } from '@/realtime/SocketManager';
import { createFastPass } from './state/createFastPass';
import { createLine } from './state/createLine';
import { createPresenter } from './state/createPresenter';
import { hangupPunishment } from './state/hangupPunishment';
import { isSeeking } from './state/line';
import { SeekStatus } from './state/MatchTabEnums';
import { announce } from './state/matchSteps';
import { followPhone, hearOfPartner, restoreWait } from './state/restoreWait';
import { tickets } from './state/tickets';

function createManager() {
  const line = createLine();
  const { happen, stop } = line;
  let subscriptions: Subscription[] = [];

  function followApp(state: PhoneState) {
    const records = CallRecordStore.sharedInstance();
    // Polling starts with "active" and stops with "background"; a state between them, such as
    // "inactive", changes nothing.
    if (state === 'active') records.startPolling();
    if (state !== 'background') return;
    happen('enterBackground');
    records.stopPolling();
  }
  /** Waiting in the background needs no connection, but a call answered on the phone's own screen does. */
  function followMember(isPresent: boolean) {
    const socket = SocketManager.sharedInstance();
    if (isPresent) socket.connect();
    else socket.disconnect();
  }

  // Ends the subscriptions alone and leaves the search as it is. The emptied list makes a repeated
  // call harmless.
  function destroy() {
    removeAll(subscriptions);
    subscriptions = [];
  }

  return {
    ...line,
    ...createFastPass(line),
    ...createPresenter(line),
    ...hangupPunishment,
    ...tickets,

    /** Follows the match server. The main screen starts this, the end of the session ends it. */
    create(): void {
      // A second `create` would otherwise leave the old listeners in place, and each event would
      // be handled twice.
      destroy();
      const { addListener } = EventBus;
      subscriptions = [
        addListener('SocketManagerState', (state) =>
          announce('onSocketConnected', state === 'connect'),
        ),
        addListener('match', (news) => hearOfPartner(line, news)),
        addListener('searchHint', (hint) => happen('hinted', hint)),
        addListener('hangup', ({ id }) => line.noteHangup(id)),
        addListener('radar_dialog', (prompt) => announce('onShowRadarDialog', prompt)),
        addListener('MatchRestore', (status) => restoreWait(line, status)),
        ...followPhone(line),
        addListener('StopMatching', stop),
        addListener('AnswerRadar', ({ adjust_filter }) =>
          SocketManager.sharedInstance().radar(adjust_filter),
        ),
        onAppState(followApp),
        { remove: followPresence(followMember) },
      ];
    },
    destroy(): void {
      stop();
      // This is the inner function above, not the method itself, so there is no recursion.
      destroy();
    },
    getStatus: () => (isSeeking(line.get()) ? SeekStatus.Seeking : SeekStatus.None),
  };
}

let instance: ReturnType<typeof createManager> | undefined;

/**
 * The only record of the member's search for a partner. Components read it by `use`, and follow single steps by
 * `useMatchSteps`.
 */
export const MatchManager = {
  shareInstance() {
    // Made at the first request and kept for as long as the module lives, so that all callers
    // share one line.
    instance ??= createManager();
    return instance;
  },
};
