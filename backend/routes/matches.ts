/*
 * Answers requests about the pairs in which members meet: lists of mates, late decisions, masked
 * names, reports, stickers and the quiz. Lists start from `mates`, which leaves out partners the
 * member should not meet again, while operations on one match look it up by its id and the asking
 * member. Decisions and stickers are kept on the mate that both partners share, so what one does
 * can show up in the other's answers.
 */
import type { matches as family } from '@/api/routes/matches';
import type { ApiRequest, HandlersFor } from '../http/ApiRequest';
import { listedMate, mateRecord } from '../records/mate';
import { stickerRecord } from '../records/sticker';
import { answerMatch } from '../world/answerMatch';
import type { Mate } from '../world/Mates';
import type { Member } from '../world/Member';
import { mayMeet } from '../world/meeting';
import { stickers } from '../world/presents';
import { FAST_LINEUP_PRICE } from '../world/prices';
import { wordsFor } from '../world/words';
import { accepted } from './accepted';

const PENDING_PAGE = 40;

/**
 * For requests that carry the match as their `id`. Those that name it in a field call
 * `world.mates.of` themselves.
 */
const mateOf = ({ world, me, id }: ApiRequest): Mate => world.mates.of(me, id);

/** Nobody meets somebody there whom they have reported. */
const mates = ({ world, me }: ApiRequest): Mate[] =>
  world.mates.all
    .filter(({ members }) => members.includes(me))
    .filter((mate) => {
      // The filter on `members` has to come first, since the other partner is only defined for a
      // match that includes the member. Only reports made by the member count here. The reversal
      // afterwards puts the latest entries of `all` first.
      const partner = world.mates.other(mate, me);
      return mayMeet(world, me, partner) && !world.relations.has('report', me, partner);
    })
    .reverse();

/** A decision in the lists of earlier matches. */
const decide = (request: ApiRequest) => {
  const { world, me, text } = request;
  const mate = mateOf(request);
  // Any decision other than `yes` counts as a no. The record is built after the answer has been
  // given.
  answerMatch(world, mate, { by: me, isYes: text('decision') === 'yes', isLate: true });
  return mateRecord(world, mate, me);
};

/** What a masked partner is called: one word of each row. */
const nicknames = {
  en: [
    ['Blue', 'Amber', 'Quiet', 'Merry', 'Silver', 'Curious', 'Sleepy'],
    ['Fox', 'Otter', 'Heron', 'Lynx', 'Panda', 'Robin', 'Whale', 'Hare'],
  ],
  zh: [
    ['藍色的', '琥珀色的', '安靜的', '快樂的', '銀色的', '好奇的', '愛睏的'],
    ['狐狸', '水獺', '蒼鷺', '山貓', '貓熊', '知更鳥', '鯨魚', '野兔'],
  ],
  ko: [
    ['파란', '호박색', '조용한', '즐거운', '은빛', '호기심 많은', '졸린'],
    ['여우', '수달', '왜가리', '스라소니', '판다', '울새', '고래', '산토끼'],
  ],
};
/**
 * Chinese words join without a space, as in 藍色的狐狸.
 */
const GAP = { en: ' ', zh: '', ko: ' ' };

/** The quiz of a match. */
const questions = {
  en: [
    ['Morning or night?', 'Morning', 'Night'],
    ['Sea or mountains?', 'Sea', 'Mountains'],
  ],
  zh: [
    ['喜歡早晨還是夜晚？', '早晨', '夜晚'],
    ['喜歡海邊還是山上？', '海邊', '山上'],
  ],
  ko: [
    ['아침형이에요, 저녁형이에요?', '아침', '저녁'],
    ['바다가 좋아요, 산이 좋아요?', '바다', '산'],
  ],
};
/**
 * Ids follow from the position, so they are the same in every language: the second question is 2,
 * with answers 20 and 21. They stay distinct for up to ten answers a question.
 */
const questionsFor = (me: Member) =>
  wordsFor(me, questions).map(([content = '', ...answers], place) => ({
    id: place + 1,
    content,
    answers: answers.map((answer, i) => ({ id: (place + 1) * 10 + i, content: answer })),
  }));

/**
 * In the pending list the decision is compared with `false` itself, because a member without a
 * decision reads as undefined and must stay listed.
 */
export const matches: HandlersFor<typeof family> = {
  fetchAllMates: (request) =>
    request.page(mates(request)).map((mate) => listedMate(request.world, mate, request.me)),
  // Decided rows stay in the list, but for those whom the member has turned down.
  fetchPendingMates: (request) =>
    request
      .page(
        mates(request).filter(({ decisions }) => decisions.get(request.me) !== false),
        PENDING_PAGE,
      )
      .map((mate) => listedMate(request.world, mate, request.me)),
  decideMate: decide,
  decideMateWithPrice: decide,
  // The name follows from the match's id, so it is the same on every request. For id 10, 10 % 7 =
  // 3 gives Merry and 10 % 8 = 2 gives Heron: Merry Heron. Rows of 7 and 8 words share no factor,
  // so consecutive ids run through 56 names before one repeats.
  fetchRandomNickname: (request) => {
    const { id } = mateOf(request);
    const rows = wordsFor(request.me, nicknames);
    return { name: rows.map((row) => row[id % row.length]).join(wordsFor(request.me, GAP)) };
  },
  sendHangupReport: (request) =>
    request.world.relations.report(request.me, mateOf(request).members),
  // Here and in the next two, the match is looked up but nothing is stored or returned.
  sendCallIssue: (request) => void mateOf(request),
  sendMatchEmoji: (request) => void mateOf(request),
  matchRecording: (request) => void mateOf(request),
  matesJump: ({ world, me }) => ({ coin: world.wallet.pay(me, FAST_LINEUP_PRICE) }),
  reportMate: ({ world, me, text }) =>
    world.relations.report(me, world.mates.of(me, text('id')).members),

  // `user_id` stands after the spread, so the signed-in member replaces whatever id the report
  // brings.
  recordMate: ({ world, me, report }) => world.steps.add({ ...report, user_id: me.id }),
  recordMateBatch: ({ world, me, records }) => {
    // Each of them is a row of four.
    for (const { report } of records('batch', Number.POSITIVE_INFINITY)) {
      // Fields are read by position and not by name, so the order within a row matters.
      const [id, step, at, kind] = Object.values(report);
      world.steps.add({ id, step, at, kind, user_id: me.id });
    }
  },

  gifts: ({ world }) => stickers.map(({ id }) => stickerRecord(world, String(id))),
  giveGift: ({ world, me, text, number }) => {
    world.mates.of(me, text('mate_id')).gifts.push({ from: me, id: number('gift_id') });
  },
  // Both partners' stickers lie in one list, and `from` tells them apart: the member gets only
  // those the partner gave.
  mateGifts: ({ world, me, text }) => ({
    ids: world.mates
      .of(me, text('mate_id'))
      .gifts.filter(({ from }) => from !== me)
      .map(({ id }) => id),
  }),

  // Both sets of questions are in the asking member's language, and the challenge's id is handed
  // back unchanged.
  fetchChallenge: ({ me, number }) => ({
    id: number('challenge_id'),
    introduce_interval: 3,
    wait_interval: 10,
    me_questions: questionsFor(me),
    other_questions: questionsFor(me),
  }),
  handinChallenge: () => ({ result: { waiting: false, success: true } }),

  joinGroupMatch: accepted,
  leaveGroupMatch: accepted,
  hangupGroupMatch: accepted,
  groupMatchAddFriend: ({ world, me, partner }) =>
    void world.friendRequests.send(me, partner('other_user_id')),
  groupMatchReport: accepted,
};
