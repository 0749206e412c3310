import { DAY } from '@/core/time/units';
import type { Call } from './Calls';
import type { Clan } from './Clans';
import type { Clock } from './Clock';
import type { Post } from './Forum';
import { keepNewest } from './keepNewest';
import type { Member } from './Member';
import { likesOf, type Present, worthOf } from './presents';
import type { Stream } from './Streams';
import { Sums } from './Sums';
import { QUARTER } from './spans';
import type { WorldEmitter } from './WorldEvents';
import { workDay } from './workDays';

/** For what: on air, to guard a host, in a call, in a conversation, under a post, for a clan, or for a host's level. */
type Work = 'stream' | 'guard' | 'call' | 'message' | 'post' | 'clan' | 'bonus';

/** A gift, a payment or likes: from whom, to whom, for what, how much and when. */
export interface Line {
  readonly at: number;
  readonly work: Work;
  /** Missing where it went to no member. */
  readonly to?: Member;
  /** Missing where the service gives it. */
  readonly from?: Member;
  /** What it is worth to whom it was given, whatever was paid. */
  readonly catnip: number;
  readonly likes: number;
  /** Of a call. */
  readonly minutes: number;
  readonly present?: Present;
  /** Where it was given. What somebody pays to open a post does not stand below it. */
  readonly stream?: Stream;
  readonly post?: Post;
  readonly call?: Call;
  /** The giver's, then. */
  readonly clan?: Clan;
  /** How many lines it stands for. */
  readonly count: number;
}
type Fields = Partial<Line> & Pick<Line, 'work'>;

interface Passage {
  readonly since: number;
  readonly until: number;
  /** Missing where it is about all of them, and everything else. */
  readonly stream?: Stream;
  readonly sums: Sums;
}

const isIn = ({ since, until, stream }: Passage, line: Line): boolean =>
  since <= line.at && line.at < until && (!stream || stream === line.stream);

/** How long each line is kept: the longest span for which sums of everybody are asked, and some days. */
const KEPT_MS = 40 * DAY;
/** So many lines of likes go on growing. */
const LIKERS = 10_000;
/** The sums of so many passages go on growing. */
const PASSAGES = 200;

/**
 * Everything that members give and pay each other is written down here, once. Whoever tells a sum asks for it here, by
 * the time that it is about.
 */
export class Book {
  /** Since the world began. */
  readonly all = new Sums<Stream | Post | Clan | Present>();
  /** By the time. */
  private lines: Line[] = [];
  /** Those that have brought a member something: whoever asks for one host's needn't look through all others'. */
  private readonly earnings = new Map<Member, Line[]>();
  /**
   * The latest lines that hold nothing but likes. They grow: somebody may like a room all evening long, and no day begins
   * between two quarters of an hour.
   */
  private readonly likes = new Map<string, { likes: number }>();
  /** Those that were asked for last stand last. */
  private readonly passages = new Map<string, Passage>();

  constructor(
    private readonly clock: Clock,
    private readonly events: WorldEmitter,
    private readonly clanOf: (member: Member) => Clan | undefined,
  ) {
    this.shorten();
  }

  write(fields: Fields): void {
    const { at = this.clock.now(), from, to } = fields;
    const clan = from && this.clanOf(from);
    const line: Line = { catnip: 0, likes: 0, minutes: 0, count: 1, clan, ...fields, at };
    this.keep(line);
    if (to && line.catnip > 0) {
      const earned = this.earnings.get(to) ?? [];
      this.earnings.set(to, earned);
      earned.push(line);
    }
    this.all.add(line, [line.stream, line.post, line.clan, line.present]);
    for (const passage of this.passages.values())
      if (isIn(passage, line)) passage.sums.add(line, [line.clan]);
    this.events.emit('booked', line);
  }

  private keep(line: Line): void {
    const { at, from, to, catnip, likes, present } = line;
    if (from && to && catnip === 0 && !present) {
      const name = `${Math.floor(at / QUARTER)} ${from.id} ${to.id}`;
      const known = this.likes.get(name);
      if (known) {
        known.likes += likes;
        return;
      }
      this.likes.set(name, line);
      keepNewest(this.likes, LIKERS);
    }
    this.lines.splice(this.lines.findLastIndex((one) => one.at <= at) + 1, 0, line);
  }

  /** A present counts for what it is worth, and for its likes in a live room. */
  give(present: Present, fields: Fields & Required<Pick<Line, 'from' | 'to'>>): void {
    const likes = fields.stream ? likesOf(present) : 0;
    this.write({ present, catnip: worthOf(present), likes, ...fields });
  }

  /**
   * The sums of some time, of the last weeks or of one that still goes on, everywhere or in one live room, and of each
   * clan in it. Many of them grow at once, so they add up nothing else alone.
   */
  between(since: number, until = Number.POSITIVE_INFINITY, stream?: Stream): Sums {
    const name = `${since} ${until} ${stream?.id}`;
    const passage =
      this.passages.get(name) ?? this.read({ since, until, stream, sums: new Sums() });
    this.passages.delete(name);
    this.passages.set(name, passage);
    keepNewest(this.passages, PASSAGES);
    return passage.sums;
  }

  private read(passage: Passage): Passage {
    const begin = this.lines.findLastIndex(({ at }) => at < passage.since) + 1;
    for (const line of this.lines.slice(begin))
      if (isIn(passage, line)) passage.sums.add(line, [line.clan]);
    return passage;
  }

  likesIn = (stream: Stream): number => this.all.about(stream).of(stream.host).likes;

  /** What stands in a member's account. */
  catnipOf(member: Member): number {
    const { earned, bonus } = this.all.of(member);
    return earned + bonus;
  }

  /** All that somebody has earned. */
  earnedBy = (member: Member): readonly Line[] => this.earnings.get(member) ?? [];

  private shorten(): void {
    const limit = this.clock.now() - KEPT_MS;
    this.lines = this.lines.slice(this.lines.findLastIndex(({ at }) => at < limit) + 1);
    for (const [member, earned] of this.earnings)
      this.earnings.set(member, shortened(earned, member, limit));
    this.clock.after(DAY, () => this.shorten());
  }
}

/** Of what lies further back only the calls are kept, and what the host has earned on each of their days. */
function shortened(earned: readonly Line[], to: Member, limit: number): Line[] {
  const days = new Map<unknown, Line>();
  const isOld = ({ at }: Line) => at < limit;
  for (const line of earned.filter(isOld)) {
    const { at, from, work, call, catnip, minutes, count } = line;
    const isCall = work === 'call';
    const day = isCall ? (call ?? line) : `${work} ${workDay(at, to)}`;
    const known = days.get(day);
    days.set(day, {
      at: known?.at ?? at,
      work,
      to,
      ...(isCall && { from, call }),
      catnip: catnip + (known?.catnip ?? 0),
      likes: 0,
      minutes: minutes + (known?.minutes ?? 0),
      count: count + (known?.count ?? 0),
    });
  }
  return [...days.values(), ...earned.filter((line) => !isOld(line))];
}
