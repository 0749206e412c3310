import type { MemberJson } from './MemberJson';
import { flag, list, number, record, records, serverRecord, text } from './serverRecord';

/** A random match and the partner it brought. */
export class Mate extends serverRecord({
  id: number('id'),
  /** One of `Mate.State`. */
  state: number('state'),
  isFriend: flag('is_friend'),
  /** This member is the side that places the call. */
  isCall: flag('is_call'),
  needApprove: flag('need_approve'),
  /** The partner of a running match; the match history has it in `other`. */
  user: record('User', 'user'),
  questions: records('Question', 'questions'),
  /** One of `Mate.MatchState`. */
  matchState: number('match_state'),
  other: record('User', 'other'),
  challengeId: number('challenge_id'),
  /** "agora" for a call on the voice service's channel `roomname`. */
  connection: text('connection'),
  roomname: text('roomname'),
  startTime: text('start_time'),
  duration: number('duration'),
  credential: text('credential'),
  skylinkUrl: text('skylink_url'),
  xmasBadge: number('xmas_badge'),
  safeMode: flag('safe_mode'),
  cnyBadge: number('cny_badge'),
  createdAt: text('created_at'),
  /** The members of a group match, with the server's keys; empty or absent for a match of two. */
  users: list<MemberJson>('users'),
}) {
  static readonly State = {
    /** A timed call between strangers. */
    Normal: 0,
    /** A continued call without a limit. */
    Continuable: 1,
  } as const;

  static readonly MatchState = {
    Undecided: 1,
    /** The member said yes, the partner has yet to decide. */
    Waiting: 2,
    Wrong: 3,
    Notmatch: 4,
    NeedExam: 5,
    WaitExam: 6,
    Success: 7,
    /** The member failed the quiz. */
    Failed: 8,
  } as const;
}
