/*
 * Runs the contests of one room. Each record from the room's node goes through take, which
 * ignores, hides, refreshes or announces a contest; begin then starts it, and tick follows the
 * clock until end or hide clears the state. All of it is published through one slice, standing,
 * while the opponent's sound, the gift tally and the search for a partner are kept by their own
 * helpers. At most one contest runs, and one more may be expected.
 */
import { ApiClient } from '@/api/ApiClient';
import { retryUntilAccepted } from '@/api/retry';
import { isBlocked } from '@/core/blocked';
import { createSlice } from '@/core/createSlice';
import { quietly } from '@/core/quietly';
import { sameId } from '@/core/sameId';
import type { Id } from '@/core/session/state';
import { serviceNow } from '@/core/time/serviceClock';
import { Alerts } from '@/ui/dialogs/Alerts';
import type { Faced } from '@/ui/faceOf';
import type { LiveRoom } from '../room/Room';
import { PKInvitationDialog, PKInvitationState } from './components/PKInvitationDialog';
import { type Contest, type Contestant, readContest, type Scores } from './state/Contest';
import { createInvitations } from './state/createInvitations';
import { createOpponent } from './state/createOpponent';
import { createPairing } from './state/createPairing';
import { createTally } from './state/createTally';
import { createVideos } from './state/createVideos';
import { countdownAt, LivePKState, phaseAt } from './state/phase';
import { resultOf } from './state/scores';

/**
 * Declaration merging gives room.pk its type from whatever createPK returns.
 */
declare module '../room/Room' {
  interface RoomParts {
    pk: ReturnType<typeof createPK>;
  }
}

/** There is no winner with equal scores. */
interface Result {
  winner?: Contestant;
  /** The winner's top donor. */
  mvp?: Faced & { name?: string };
}

interface Standing {
  /** Running, or just ended. */
  contest?: Contest;
  /**
   * Phases are compared by size in tick, so the order of the enum's values matters.
   */
  phase: LivePKState;
  countdown: string;
  scores: Scores;
  result?: Result;
}

/**
 * Less than a second, so that a slightly late tick still leaves no full second between two looks
 * at the clock.
 */
const TICK_MS = 900;
const { BeforeStart, PKEnd, AfterEnd } = LivePKState;
const client = ApiClient.sharedInstance();
/**
 * Contest and result are listed as undefined because change is also given partial states; left
 * out, the old ones would stay.
 */
const nothing: Standing = {
  contest: undefined,
  phase: BeforeStart,
  countdown: '',
  scores: { main: 0, other: 0 },
  result: undefined,
};

/** The contests of this room's host. The room's node announces them, and the clock tells their phase. */
export function createPK(room: LiveRoom) {
  const { isHost, host } = room;
  const standing = createSlice(nothing);
  const opponent = createOpponent(room);
  const tally = createTally(room, standing.get, (scores) => standing.change({ scores }));
  /** Announced to the host, but not begun. */
  let expected: Contest | undefined;
  // Ids of ended contests. Their records can arrive again and must not restart them.
  let over: readonly Id[] = [];
  // Both flags hold for the running contest and are reset in begin, so result and report happen
  // once each.
  let isDecided = false;
  let isReported = false;
  let closeDialog = () => {};
  let stopClock = () => {};

  const isBusy = () => Boolean(standing.get().contest ?? expected);
  const runs = ({ id }: Contest) => sameId(standing.get().contest?.id, id);
  const isOver = ({ id }: Contest) => over.some((one) => sameId(one, id));
  const pairing = createPairing(room, isBusy);
  if (isHost) createInvitations(room, isBusy);

  // Shows the result first and adds the top donor when the server answers. With equal scores there
  // is no winner and nothing to ask.
  async function decide(contest: Contest): Promise<void> {
    const result = resultOf(standing.get().scores, contest);
    standing.change({ result });
    if (!result?.winner) return;
    const { user_id } = result.winner;
    const best = await client.getStreamPKmvp({ pk_id: contest.id, user_id });
    // Comparing the object itself drops an answer that arrives after the contest was cleared or
    // another result was set.
    if (!best?.name || standing.get().result !== result) return;
    const { id, name, gender, profile_picture: profilePicture } = best;
    standing.change({ result: { ...result, mvp: { id, name, gender, profilePicture } } });
  }

  function tick(): void {
    const { contest } = standing.get();
    if (!contest) return;
    const now = serviceNow();
    const phase = phaseAt(now, contest);
    // No phase means that the contest is long over, and no further tick is scheduled.
    if (phase === undefined) {
      end(contest);
      return;
    }
    standing.change({ phase, countdown: countdownAt(now, contest) });
    tally.count();
    // The final scores may not be in yet when time is up; each tick looks again until the tally is
    // counted.
    if (phase >= PKEnd && !isDecided && tally.isCounted()) {
      isDecided = true;
      quietly(() => decide(contest));
    }
    // The flag is set before sending, so later ticks don't send a second report while the first is
    // still being retried.
    if (phase === AfterEnd && isHost && !isReported) {
      isReported = true;
      retryUntilAccepted(() => client.setStreamPKEnd({ pk_id: contest.id })).catch(Alerts.failure);
    }
    stopClock = room.after(TICK_MS, tick);
  }

  // Ends it for good. Calling hide alone leaves the id free, so the contest can return when a
  // guest lifts a block.
  function end(contest: Contest): void {
    over = [...over, contest.id];
    hide(contest);
  }
  function hide(contest: Contest): void {
    if (!runs(contest)) return;
    stopClock();
    opponent.leave();
    standing.change(nothing);
  }

  // Takes the expected contest out first, so a second call, such as from a dialog answered late,
  // finds nothing to start. One that was ended while it waited is caught by isOver.
  function begin(): void {
    const contest = expected;
    expected = undefined;
    if (!contest || !room.isOpen || isOver(contest)) return;
    const last = standing.get().contest;
    if (last) end(last);
    if (isHost && room.seats.get().onAirFeature) quietly(() => room.seats.setOnAirFeature(false));
    isDecided = false;
    isReported = false;
    tally.begin();
    standing.change({ contest });
    opponent.hear(contest.opponent);
    tick();
  }

  /** A dialog that is replaced by another counts as read. */
  function tell(state: PKInvitationState, other: Contestant, onConfirm: () => void): void {
    const dialog = PKInvitationDialog.show(room.navigator, { state, host: other, onConfirm });
    closeDialog = () => dialog.dismiss(false);
  }
  room.keep({ remove: () => closeDialog() });

  function take(record: Record<string, unknown>): void {
    const contest = readContest(record, host.id);
    const phase = contest && phaseAt(serviceNow(), contest);
    if (!contest || phase === undefined || isOver(contest)) return;
    // Against somebody whom a guest has blocked it goes on without them. A host has to see it through.
    if (!isHost && isBlocked(contest.opponent.user_id)) {
      hide(contest);
      return;
    }
    // A later record of the running contest may bring the baselines, so it replaces the old one
    // and the points are counted again.
    if (runs(contest)) {
      standing.change({ contest });
      tally.count();
      return;
    }
    // Has to be read before expected is overwritten. A repeated announcement updates what begin
    // will use, but opens no second dialog.
    const isKnown = sameId(expected?.id, contest.id);
    expected = contest;
    if (isKnown) return;
    pairing.found();
    if (isHost && phase === BeforeStart) tell(PKInvitationState.Ready, contest.opponent, begin);
    else begin();
  }

  room.hear({ RadioOnPKInformation: (record) => record && take(record) });
  room.messages.play('stream_room_pk_notification_leave', () => {
    const contest = standing.get().contest ?? expected;
    if (!contest) return;
    const part = () => end(contest);
    // An announced contest must not begin when this dialog replaces its own.
    if (!isHost || !runs(contest)) part();
    if (isHost) tell(PKInvitationState.Interrupt, contest.opponent, part);
  });

  return { ...standing, pairing, videos: createVideos(room) };
}
