/*
 * Sets out the requests of a random match from the pending list through the decision, the call and
 * its report, along with stickers, challenges and group matches. Most replies about a partner are
 * read as Mate models, while reports and progress records come back raw. Both decide calls post to
 * the same path; the one with a price adds that field and is marked once, as is matesJump, which
 * answers with a balance. handinChallenge reads two things from one reply: it passes the result
 * through untouched and maps the partner, who may come out as null.
 */
import type { Mate } from '@/models/Mate';
import { balance } from '../replies';
import {
  get,
  type Id,
  type Json,
  keys,
  list,
  none,
  one,
  optional,
  type Page,
  params,
  post,
  raw,
  shaped,
} from '../route';

/**
 * Sent as a word, unlike the decisions in rooms and in the anonymous chat, which are booleans.
 * Passing true here does not compile, and both decide calls share the type, so a new answer added
 * here is accepted by the priced call too.
 */
type Decision = 'yes' | 'no';

/** Random matches: decisions, reports, stickers, and matches of several members. */
export const matches = {
  fetchAllMates: get('/api/mates/all', params<Page>(), list('Mate')),
  fetchPendingMates: get('/api/mates/pending', params<Page>(), list('Mate')),
  decideMate: post(
    '/api/mates/{id}/decide',
    keys((mate_id: Id, decision: Decision) => ({ mate_id, decision })),
    one('Mate'),
  ),
  /** With the cans that the invitation costs. */
  decideMateWithPrice: post(
    '/api/mates/{id}/decide',
    keys((mate_id: Id, decision: Decision, price: number) => ({
      mate_id,
      decision,
      price,
    })),
    one('Mate'),
    { once: true },
  ),
  fetchRandomNickname: get('/api/mates/{id}/nickname', none, raw<{ name?: string }>()),
  sendHangupReport: post(
    '/api/mates/{id}/report',
    params<{ reason_code: string; reason?: string }>(),
    raw(),
  ),
  sendCallIssue: post('/api/mates/{id}/feedback', params<{ data: unknown }>(), raw()),
  sendMatchEmoji: post('/api/mates/{id}/send_emoji', params<{ emoji: string }>(), raw()),
  matchRecording: post('/api/mates/{id}/recording', params<{ roomname?: string }>(), raw()),
  matesJump: post('/api/mates/{id}/jump', none, balance, { once: true }),
  reportMate: post(
    '/mobileapi/mate/report',
    params<{ id: Id; reason_id?: Id; reason?: string }>(),
    raw(),
  ),

  /** A step of the match, such as "accept" or "hangup". */
  recordMate: post(
    '/mobileapi/mate/record',
    keys((mate_id: Id, type: string) => ({ mate_id, type })),
    raw(),
  ),
  recordMateBatch: post(
    '/mobileapi/mate/batch',
    keys((batch: readonly object[]) => ({ batch, api_ver: 'v2' })),
    raw(),
  ),

  gifts: get('/mobileapi/gift/list', optional<{ multi_pack?: boolean }>(), list('Gift')),
  giveGift: post(
    '/mobileapi/gift/give',
    keys((mate_id: Id, gift_id: Id) => ({ mate_id, gift_id })),
    raw(),
  ),
  /** The stickers received in a match. */
  mateGifts: get(
    '/mobileapi/gift/mate',
    keys(({ id }: { id?: Id }) => ({ mate_id: id })),
    raw<{ ids?: number[] }>(),
  ),

  fetchChallenge: get(
    '/mobileapi/challenge',
    keys((challenge_id: Id) => ({ challenge_id })),
    one('Challenge'),
  ),
  handinChallenge: post(
    '/mobileapi/challenge/handin',
    keys((challenge_id: Id, answers: object) => ({ challenge_id, answers })),
    shaped(
      (
        { result, mate }: { result?: ChallengeResult; mate?: Json },
        map,
      ): { result?: ChallengeResult; mate: Mate | null } => ({ result, mate: map('Mate', mate) }),
    ),
  ),

  joinGroupMatch: post('/api/group_mates/join', none, raw()),
  leaveGroupMatch: post('/api/group_mates/leave', none, raw()),
  hangupGroupMatch: post('/api/group_mates/{id}/hangup', none, raw()),
  groupMatchAddFriend: post(
    '/api/group_mates/{id}/add_friend',
    params<{ other_user_id: Id }>(),
    raw(),
  ),
  groupMatchReport: post(
    '/api/group_mates/{id}/report',
    params<{ other_user_id: Id; reason_code: string; reason?: string }>(),
    raw(),
  ),
};

/**
 * Reaches the caller of handinChallenge just as the server sent it, beside the mapped partner. The
 * result as a whole may also be missing, so check for it before reading either field.
 */
interface ChallengeResult {
  /** The partner has not answered yet. */
  waiting?: boolean;
  /**
   * Undefined is not a failure: a reply such as { waiting: true } fits this type and leaves the
   * outcome open.
   */
  success?: boolean;
}
