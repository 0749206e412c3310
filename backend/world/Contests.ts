/*
 * Pairs two streams for a timed contest and leads it from announcement to parting. Streams meet
 * through an accepted invitation or because both are seeking, and either way `begin` books the
 * coming steps on the clock. A contest that has reached its end still occupies both streams until
 * `finish` marks it over: when a host closes it, goes off air or blocks the other, or at the
 * latest when the parting time has run out. Invitations are not marked as answered or lapsed;
 * their age alone tells whether they are open.
 */
import { SECOND } from '@/core/time/units';
import type { Clock } from './Clock';
import type { Member } from './Member';
import { Refusal } from './Refusal';
import type { Relations } from './Relations';
import { inContest } from './refusals';
import type { Stream } from './Streams';
import type { WorldEmitter } from './WorldEvents';

/** Two hosts see for some minutes who of them is given more. */
export interface Contest {
  readonly id: number;
  readonly streams: readonly [Stream, Stream];
  readonly startsAt: number;
  readonly endsAt: number;
  /**
   * Set by `finish`, not by reaching `endsAt`: between the two, devices show the result.
   */
  isOver: boolean;
}

export interface Invitation {
  readonly id: number;
  readonly from: Stream;
  readonly to: Stream;
  readonly at: number;
}

/** The hosts first read that it begins. */
const GET_READY_MS = 15 * SECOND;
/** Devices show the result, then part the rooms. */
const PARTING_MS = 73 * SECOND;
/**
 * Shorter than the pause: an invitation lapses after 120 seconds, but the same stream can be asked
 * again only after 300.
 */
const ANSWER_MS = 120 * SECOND;
const PAUSE_MS = 300 * SECOND;
/**
 * How many a stream may have open at once; lapsed ones don't count.
 */
const INVITATIONS = 5;

/** Why an invitation can't be accepted. */
const CANNOT = 2014;
const HAS_LEFT = 2015;
const CANCELLED = 2016;
const COMPETES = 2017;

const isOf =
  (member: Member) =>
  ({ host }: Stream): boolean =>
    host === member;

export class Contests {
  /**
   * Contests that are over stay in the list, so whoever searches it has to look at `isOver`.
   */
  readonly all: Contest[] = [];
  /**
   * Read when a contest begins, so a change leaves running ones as they are.
   */
  lengthMs = 180 * SECOND;
  private readonly invitations: Invitation[] = [];
  private seeking: Stream[] = [];

  constructor(
    private readonly clock: Clock,
    private readonly events: WorldEmitter,
    private readonly nextId: () => number,
    private readonly relations: Relations,
  ) {
    events.on('stream', ({ stream, onAir }) => {
      if (onAir) return;
      this.giveUp(stream);
      const contest = this.of(stream);
      // Going off air before the end cuts the contest short; while the result is shown, it only
      // parts the rooms earlier.
      if (contest) this.finish(contest, contest.endsAt > clock.now());
    });
    events.on('blocked', ({ by, member }) => {
      // A block names members, not streams, so the contest is looked up by host. It ends only if
      // the two are in it together.
      const own = this.all.find(({ isOver, streams }) => !isOver && streams.some(isOf(by)));
      if (own?.streams.some(isOf(member))) this.finish(own, true);
    });
  }

  of = (stream: Stream): Contest | undefined =>
    this.all.find(({ isOver, streams }) => !isOver && streams.includes(stream));

  /**
   * Invitations are appended, so the last match is the newest.
   */
  private last = (from: Stream, to: Stream) =>
    this.invitations.findLast((one) => one.from === from && one.to === to);

  private isOpen = ({ at }: Invitation) => at + ANSWER_MS > this.clock.now();

  /** Whether the host's answer is awaited, and in how many seconds they may be asked again. */
  invited(from: Stream | undefined, to: Stream) {
    const last = from && this.last(from, to);
    // 200 seconds after an invitation, 100 remain and it is no longer open. Fractions round up, so
    // 0 means that the pause has really passed, which `invite` relies on.
    const pause = last ? last.at + PAUSE_MS - this.clock.now() : 0;
    return {
      isOpen: Boolean(last && this.isOpen(last)),
      seconds: Math.ceil(Math.max(0, pause) / SECOND),
    };
  }

  invite(from: Stream, to: Stream): void {
    if (from === to || this.of(from))
      throw new Refusal(
        {
          en: 'You cannot invite anybody now.',
          zh: '現在無法發出邀請。',
          ko: '지금은 초대할 수 없어요.',
        },
        CANNOT,
      );
    if (this.of(to))
      throw new Refusal(
        {
          en: 'This streamer is in a PK.',
          zh: '這位直播主正在 PK。',
          ko: '스트리머가 PK 중이에요.',
        },
        COMPETES,
      );
    if (this.invited(from, to).seconds > 0)
      throw new Refusal({
        en: 'You have invited this streamer.',
        zh: '你已經邀請過這位直播主了。',
        ko: '이미 초대한 스트리머예요.',
      });
    const open = this.invitations.filter((one) => one.from === from && this.isOpen(one));
    if (open.length >= INVITATIONS)
      throw new Refusal({
        en: `Send up to ${INVITATIONS} invitations.`,
        zh: `最多只能發出 ${INVITATIONS} 個邀請。`,
        ko: `초대는 최대 ${INVITATIONS}명까지 보낼 수 있어요.`,
      });
    const invitation = { id: this.nextId(), from, to, at: this.clock.now() };
    this.invitations.push(invitation);
    this.events.emit('contestInvitation', invitation);
  }

  /**
   * `host` is the one who has invited, named in the refusals; `from` is missing when they have no
   * stream any more.
   */
  accept(to: Stream, host: Member, from?: Stream): void {
    if (this.of(to)) throw inContest(CANNOT);
    if (!from)
      throw new Refusal(
        {
          en: `${host.name} has left.`,
          zh: `${host.name} 已經離開了。`,
          ko: `${host.name}님이 방송을 떠났어요.`,
        },
        HAS_LEFT,
      );
    if (this.of(from))
      throw new Refusal(
        {
          en: `${host.name} is in a PK.`,
          zh: `${host.name} 正在 PK。`,
          ko: `${host.name}님은 PK 중이에요.`,
        },
        COMPETES,
      );
    const invitation = this.last(from, to);
    if (!invitation || !this.isOpen(invitation)) {
      throw new Refusal(
        {
          en: `${host.name} has cancelled the invitation.`,
          zh: `${host.name} 取消了邀請。`,
          ko: `${host.name}님이 초대를 취소했어요.`,
        },
        CANCELLED,
      );
    }
    this.begin(from, to);
  }

  /** Waits for anybody who wants a contest, too, and whom the host may meet. */
  seek(stream: Stream): void {
    if (this.of(stream)) throw inContest(CANNOT);
    // Without this, a stream that seeks twice could be paired with itself.
    this.giveUp(stream);
    // Whoever has waited longest comes first, but those who are kept apart from this host are
    // passed over and go on waiting.
    const rival = this.seeking.find(({ host }) => !this.relations.areApart(host, stream.host));
    if (rival) this.begin(rival, stream);
    else this.seeking.push(stream);
  }

  giveUp(stream: Stream): void {
    this.seeking = this.seeking.filter((other) => other !== stream);
  }

  isSeeking = (stream: Stream): boolean => this.seeking.includes(stream);

  begin(...streams: [Stream, Stream]): Contest {
    // A stream that comes here by invitation may also be seeking, and must not be paired a second
    // time.
    for (const stream of streams) this.giveUp(stream);
    const { clock, events, lengthMs } = this;
    const startsAt = clock.now() + GET_READY_MS;
    // With the usual length, a contest announced at 0 begins at 15 seconds, ends at 195 and is
    // parted at 268.
    const endsAt = startsAt + lengthMs;
    const contest: Contest = { id: this.nextId(), streams, startsAt, endsAt, isOver: false };
    this.all.push(contest);
    events.emit('contest', { contest, step: 'announced' });
    // These tasks are not called off when a contest finishes early, so each checks first whether
    // it is over.
    const later = (at: number, act: () => void) =>
      clock.after(at - clock.now(), () => !contest.isOver && act());
    later(startsAt, () => events.emit('contest', { contest, step: 'begun' }));
    later(endsAt, () => events.emit('contest', { contest, step: 'ended' }));
    // In case both devices are asleep.
    later(endsAt + PARTING_MS, () => this.finish(contest));
    return contest;
  }

  /** A host has seen the result. */
  close(id: unknown, host: Member): void {
    const contest = this.all.find((one) => String(one.id) === String(id));
    const isOwn = contest?.streams.some((stream) => stream.host === host);
    // Closing too early, or by somebody else, is ignored without a refusal. The first of the two
    // hosts to close does so for both.
    if (contest && isOwn && contest.endsAt <= this.clock.now()) this.finish(contest);
  }

  private finish(contest: Contest, isCut = false): void {
    if (contest.isOver) return;
    // Marked before the event goes out, so that listeners who ask `of` find both streams free.
    contest.isOver = true;
    this.events.emit('contest', { contest, step: 'over', isCut });
  }
}
