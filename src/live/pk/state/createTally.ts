import { FirebaseManager } from '@/realtime/FirebaseManager';
import type { LiveRoom } from '../../room/Room';
import type { Contest, Scores } from './Contest';
import { LivePKState } from './phase';
import { earnedBy } from './scores';

interface Course {
  contest?: Contest;
  phase: LivePKState;
}

const { Progressing, PKEnd } = LivePKState;

/** Counts both hosts' gifts during a contest. */
export function createTally(room: LiveRoom, course: () => Course, show: (scores: Scores) => void) {
  /** Totals of the stream. The opponent's is unknown until their room has answered. */
  let given: { main: number; other?: number } = { main: 0 };
  let isCounted = false;
  let isWritten = false;

  function count(): void {
    const { contest, phase } = course();
    const { main, other } = given;
    if (!contest || other === undefined) return;
    const { initial } = contest;
    if (initial && (phase < PKEnd || !isCounted)) {
      isCounted = true;
      show({ main: main - initial.main, other: other - initial.other });
    }
    // Written once, so that the scores survive the host's restart.
    if (initial || !room.isHost || phase !== Progressing || isWritten) return;
    isWritten = true;
    FirebaseManager.sharedInstance().setOnPKGiftInfo({
      initialMainGift: main,
      initialOtherGift: other,
    });
  }

  room.hear({
    RadioRoomGiftInfo(info) {
      given = { ...given, main: earnedBy(room.host.id ?? '', info) };
      count();
    },
    OtherRadioRoomGiftInfo(info) {
      const { contest } = course();
      if (contest) given = { ...given, other: earnedBy(contest.opponent.user_id, info) };
      count();
    },
  });

  return {
    count,
    /** Until then the scores mean nothing. */
    isCounted: () => isCounted,
    begin(): void {
      given = { main: given.main };
      isCounted = false;
      isWritten = false;
    },
  };
}
