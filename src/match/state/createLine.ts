import { Vibration } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { serverError } from '@/api/ServerError';
import { createMachine, type RunEffects } from '@/core/effects';
import { NativeBridge } from '@/core/NativeBridge';
import { quietly } from '@/core/quietly';
import { refreshUserCoin } from '@/core/refreshUserCoin';
import { takeCallStep } from '@/core/session/callState';
import { type Id, session } from '@/core/session/state';
import { EventTracker } from '@/core/tracking/EventTracker';
import { CallRecordStore } from '@/media/calling/CallRecordStore';
import { Mate } from '@/models/Mate';
import { ModelMapper } from '@/models/ModelMapper';
import { loadScreen } from '@/platform/navigator/screenCode';
import { runningTime } from '@/platform/runningTime';
import { SocketManager } from '@/realtime/SocketManager';
import { Alerts } from '@/ui/dialogs/Alerts';
import { explainRefusal } from './explainRefusal';
import {
  type Around,
  type Effects,
  type FoundMate,
  type Happenings,
  idle,
  isSeeking,
  type Line,
  step,
} from './line';
import { Reason } from './MatchTabEnums';
import { announce } from './matchSteps';
import { judgeStart } from './startGates';

const PRETENCE_MS = 3_000;
const FAST_TICK_MS = 500;
const FAST_PASS_CANS = 100;

const nothing = () => {};
const socket = () => SocketManager.sharedInstance();
const logGender = (event: string) =>
  NativeBridge.logEvent(`${event}_${session.user?.gender ? 'male' : 'female'}`);

/** The member's place in the line, with all its effects. */
export function createLine() {
  const line = createMachine<Line, Around, Happenings, Effects>({
    initial: idle,
    step,
    around: () => ({ callState: session.callState, isConnected: socket().isConnected() }),
    run: () => run,
    changed(next) {
      if (next.phase !== 'pretending') clearTimeout(pretence);
      if (!isSeeking(next)) clearInterval(fastPass);
    },
  });
  const { happen } = line;
  let matchType: string | undefined;
  /** The type of the latest request to join. */
  let joinedAs: string | undefined;
  let startedAt = 0;
  /** Matches that partners have hung up, perhaps before the member has entered them. */
  const hungUp = new Set<string>();
  let hasReportedTabChange = false;
  /** Numbers starts and joins, to ignore late answers. */
  let attempts = 0;
  let pretence: ReturnType<typeof setTimeout> | undefined;
  let fastPass: ReturnType<typeof setInterval> | undefined;

  const run: RunEffects<Effects> = {
    announce: (name, value) => announce(name as 'onMatchStopped', value as undefined),
    callStep: takeCallStep,
    keepScreenOn: NativeBridge.setKeepScreenOn,
    vibrate: () => Vibration.vibrate(),
    pretend(to) {
      pretence = setTimeout(() => happen('pretended', to), PRETENCE_MS);
    },
    join(type) {
      joinedAs = type;
      hasReportedTabChange = false;
      // The partner won't wait for code.
      quietly(() => loadScreen('views.MatchView'));
      attempts += 1;
      const mine = attempts;
      socket().join(type, (answer) => {
        if (mine !== attempts) return;
        if (answer instanceof Error || !answer.success) return happen('joinFailed', answer);
        const isFastFree = Boolean(session.user?.membership?.is_match_premium);
        happen('joined', { canFast: Boolean(answer.canFast), isFastFree });
      });
    },
    joinGroup() {
      hasReportedTabChange = false;
      attempts += 1;
      const mine = attempts;
      ApiClient.sharedInstance()
        .joinGroupMatch()
        .then(
          () => mine === attempts && happen('joined', { canFast: false, isFastFree: false }),
          (error) => mine === attempts && happen('joinFailed', error),
        );
    },
    leave: (reason) => socket().leave({ action: 'cancel', reason }),
    leaveGroup: () => void ApiClient.sharedInstance().leaveGroupMatch().catch(nothing),
    refuse,
    explain: explainRefusal,
    meet(name, found) {
      logGender('match_success');
      const mate = ModelMapper(found, Mate);
      if (mate) announce(name as 'onMatchSuccess', mate);
    },
    hurry() {
      socket().fastLineup((reply) => {
        // It may have cost cans, or there were too few.
        quietly(refreshUserCoin);
        if (reply?.error) {
          happen('notHurried');
          Alerts.failure(serverError(reply.error));
          return;
        }
        if (!session.user?.membership?.is_match_premium)
          EventTracker.trackSpentCredit(FAST_PASS_CANS);
        happen('hurried');
      });
    },
    timeFastPass() {
      const began = runningTime();
      const limit = 1000 * (session.user?.iapPurchases?.fast_lineup_waiting_time ?? 0);
      clearInterval(fastPass);
      fastPass = setInterval(() => {
        const ms = runningTime() - began;
        const isOver = ms >= limit;
        if (isOver) clearInterval(fastPass);
        happen('fastPassRuns', { ms, isOver });
      }, FAST_TICK_MS);
    },
    rejoin: () => run.join(joinedAs),
    waitInBackground: () => socket().useBGWaiting(),
    async recallBackgroundWaiting() {
      if (!session.user?.backgroundWaitingConfig?.enabled || !(await hasVoipToken())) return;
      if (await session.user.getBGWaitingLastValue()) happen('waitInBackground');
    },
  };

  function refuse(found: FoundMate | undefined, reason: Reason) {
    const id = found?.id ?? '';
    const records = CallRecordStore.sharedInstance();
    records.recordMate(id, 'decline_match');
    socket().stopConnecting(id);
    records.recordMate(id, 'stop_connecting');
    records.recordMate(id, 'hangup');
    const to = Object(found?.user).id ?? '';
    socket().hangup({ type: 'shake', mate_id: id, to, reason });
  }

  async function start(type: string | undefined, onFail: () => void) {
    if (line.get().phase !== 'idle') return;
    matchType = type;
    startedAt = runningTime();
    attempts += 1;
    const mine = attempts;
    happen('start');
    const [happening, ...payload] = await judgeStart(type);
    if (mine !== attempts || line.get().phase !== 'starting') return;
    happen(happening, ...(payload as never));
    if (happening === 'refused' && !payload[0]) onFail();
  }

  const give = (reason: Reason) => (found: Mate) =>
    happen('refuse', found as unknown as FoundMate, reason);

  return {
    happen,
    get: line.get,
    use: line.use,
    usePart: line.usePart,

    /** Starts a search if nothing is in the way. `onFail` runs when a ticket or the trial is missing. */
    start: (type?: string, _onSuccess: () => void = nothing, onFail: () => void = nothing) =>
      void start(type, onFail),
    /** Repeats the last search. */
    retry: () => void start(matchType, nothing),
    joinGroupMatch: () => happen('joinGroup'),
    stop: () => happen('leave'),
    skip: give(Reason.Skip),
    leaveRoom: give(Reason.EmptyRoom),

    /** Whether the app has begun a search since its start, and so knows the state itself. */
    hasSought: () => attempts > 0,
    isMateExist: ({ id }: Mate) => !hungUp.has(String(id)),
    noteHangup: (id: Id) => void hungUp.add(String(id)),
    isGroupMatch: () => line.get().isGroup,
    isBGWaiting: () => line.get().isBackgroundWaiting,
    isBGWaitingAvailableForDevice: hasVoipToken,
    useBGWaiting: () => happen('waitInBackground'),
    getStartWaitingTimeStamp: () => startedAt,

    /** Reports once per search that the member changed tabs. */
    sendTabChangedEvent() {
      if (!isSeeking(line.get()) || hasReportedTabChange) return;
      hasReportedTabChange = true;
      EventTracker.trackEvent('in_app_waiting_change_tab');
    },
  };
}

const hasVoipToken = async () => Boolean(await NativeBridge.getVOIPToken());

export type PlaceInLine = ReturnType<typeof createLine>;
