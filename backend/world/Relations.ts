import type { Clock } from './Clock';
import type { Member } from './Member';
import type { Members } from './Members';
import type { WorldEmitter } from './WorldEvents';

const relations = [
  'like',
  'follow',
  'block',
  /** Barred from commenting in the other's live rooms. */
  'mute',
  'view',
  'report',
  /** Paid to see the other's locked pictures. */
  'unlock',
  'pick',
] as const;
type Relation = (typeof relations)[number];

/** The relations that a block ends for good: none of it begins anew before the block is lifted. */
const endedByBlock: readonly Relation[] = ['follow', 'view', 'pick'];

/** For each relation, since when each member has it to others; the latest comes last. */
type Side = Readonly<Record<Relation, Map<Member, Map<Member, number>>>>;

const emptySide = () =>
  Object.fromEntries(relations.map((relation) => [relation, new Map()])) as Side;

/** Who likes, follows or blocks whom. Every list asks for it, so each relation is kept from both its ends. */
export class Relations {
  private readonly given = emptySide();
  private readonly got = emptySide();

  constructor(
    private readonly clock: Clock,
    private readonly events: WorldEmitter,
    private readonly members: Members,
  ) {}

  has = (relation: Relation, from: Member, to: Member): boolean =>
    this.given[relation].get(from)?.has(to) ?? false;

  /** Whether one of the two has blocked the other. */
  areApart = (one: Member, other: Member): boolean =>
    this.has('block', one, other) || this.has('block', other, one);

  /** `device` is the one on which a member has done it. */
  set(relation: Relation, from: Member, to: Member, on = true, device?: string): void {
    const wasBlocked = relation === 'block' && this.has('block', from, to);
    this.end(relation, from, to);
    if (!on && wasBlocked) this.events.emit('unblocked', { by: from, member: to, device });
    // Residents may turn to somebody who has left meanwhile.
    if (!on || from === to || ![from, to].every(this.members.has)) return;
    if (endedByBlock.includes(relation) && this.areApart(from, to)) return;
    if (relation === 'block')
      for (const ended of endedByBlock) {
        this.end(ended, from, to);
        this.end(ended, to, from);
      }
    const at = this.clock.now();
    add(this.given[relation], from, to, at);
    add(this.got[relation], to, from, at);
    if (relation === 'block') this.events.emit('blocked', { by: from, member: to, device });
    if (relation === 'view') this.events.emit('viewed', { by: from, member: to });
  }

  private end(relation: Relation, from: Member, to: Member): void {
    this.given[relation].get(from)?.delete(to);
    this.got[relation].get(to)?.delete(from);
  }

  /** The member has left: nobody likes, follows or blocks them any more, nor they anybody. */
  forget(member: Member): void {
    for (const relation of relations) {
      for (const other of this.from(relation, member)) this.end(relation, member, other);
      for (const other of this.to(relation, member)) this.end(relation, other, member);
      for (const side of [this.given, this.got]) side[relation].delete(member);
    }
  }

  /** Reported members are not matched with the reporter again. */
  report(by: Member, members: readonly Member[]): void {
    for (const member of members) this.set('report', by, member);
  }

  /** Whom the member likes, follows or blocks; the latest first. */
  from = (relation: Relation, member: Member): Member[] => latest(this.given[relation].get(member));

  /** Those who like, follow or block the member, if asked only since a moment; the latest first. */
  to = (relation: Relation, member: Member, since?: number): Member[] =>
    latest(this.got[relation].get(member), since);
}

function add(rows: Side[Relation], member: Member, other: Member, at: number): void {
  const row = rows.get(member) ?? new Map<Member, number>();
  rows.set(member, row.set(other, at));
}

const latest = (row: ReadonlyMap<Member, number> = new Map(), since = Number.NEGATIVE_INFINITY) =>
  [...row].flatMap(([other, at]) => (at > since ? [other] : [])).reverse();
