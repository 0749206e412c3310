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

/** Since when each member has a relation to others; the latest comes last. */
type Rows = Map<Member, Map<Member, number>>;

/** Who likes, follows or blocks whom. Every list asks for it, so each relation is kept from both its ends. */
export class Relations {
  private readonly given = new Map<Relation, Rows>();
  private readonly got = new Map<Relation, Rows>();

  constructor(
    private readonly clock: Clock,
    private readonly events: WorldEmitter,
    private readonly members: Members,
  ) {}

  has = (relation: Relation, from: Member, to: Member): boolean =>
    this.given.get(relation)?.get(from)?.has(to) ?? false;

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
    rowOf(this.given, relation, from).set(to, at);
    rowOf(this.got, relation, to).set(from, at);
    if (relation === 'block') this.events.emit('blocked', { by: from, member: to, device });
    if (relation === 'view') this.events.emit('viewed', { by: from, member: to });
  }

  private end(relation: Relation, from: Member, to: Member): void {
    this.given.get(relation)?.get(from)?.delete(to);
    this.got.get(relation)?.get(to)?.delete(from);
  }

  /** The member has left: nobody likes, follows or blocks them any more, nor they anybody. */
  forget(member: Member): void {
    for (const relation of relations) {
      for (const other of this.from(relation, member)) this.end(relation, member, other);
      for (const other of this.to(relation, member)) this.end(relation, other, member);
      for (const side of [this.given, this.got]) side.get(relation)?.delete(member);
    }
  }

  /** Reported members are not matched with the reporter again. */
  report(by: Member, members: readonly Member[]): void {
    for (const member of members) this.set('report', by, member);
  }

  /** Whom the member likes, follows or blocks; the latest first. */
  from = (relation: Relation, member: Member): Member[] => latest(this.given, relation, member);

  /** Those who like, follow or block the member, if asked only since a moment; the latest first. */
  to = (relation: Relation, member: Member, since?: number): Member[] =>
    latest(this.got, relation, member, since);
}

function rowOf(side: Map<Relation, Rows>, relation: Relation, member: Member): Map<Member, number> {
  const rows: Rows = side.get(relation) ?? new Map();
  const row = rows.get(member) ?? new Map<Member, number>();
  side.set(relation, rows.set(member, row));
  return row;
}

function latest(
  side: ReadonlyMap<Relation, Rows>,
  relation: Relation,
  member: Member,
  since = Number.NEGATIVE_INFINITY,
): Member[] {
  const row = [...(side.get(relation)?.get(member) ?? [])];
  return row.flatMap(([other, at]) => (at > since ? [other] : [])).reverse();
}
