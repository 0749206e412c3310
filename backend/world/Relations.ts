import type { Clock } from './Clock';
import type { Member } from './Member';
import type { WorldEmitter } from './WorldEvents';

type Relation =
  | 'like'
  | 'follow'
  | 'block'
  /** Barred from commenting in the other's live rooms. */
  | 'mute'
  | 'view'
  | 'report'
  /** Paid to see the other's locked pictures. */
  | 'unlock'
  | 'pick';

interface Pair {
  readonly relation: Relation;
  readonly from: Member;
  readonly to: Member;
  readonly at: number;
}

/** The relations that a block ends for good: none of it begins anew before the block is lifted. */
const endedByBlock: readonly Relation[] = ['follow', 'view', 'pick'];

/** Who likes, follows or blocks whom. */
export class Relations {
  private pairs: Pair[] = [];

  constructor(
    private readonly clock: Clock,
    private readonly events: WorldEmitter,
  ) {}

  has = (relation: Relation, from: Member, to: Member): boolean =>
    this.pairs.some((pair) => pair.relation === relation && pair.from === from && pair.to === to);

  /** Whether one of the two has blocked the other. */
  areApart = (one: Member, other: Member): boolean =>
    this.has('block', one, other) || this.has('block', other, one);

  /** `device` is the one on which a member has done it. */
  set(relation: Relation, from: Member, to: Member, on = true, device?: string): void {
    this.pairs = this.pairs.filter(
      (pair) => pair.relation !== relation || pair.from !== from || pair.to !== to,
    );
    if (!on || from === to) return;
    if (endedByBlock.includes(relation) && this.areApart(from, to)) return;
    if (relation === 'block')
      this.pairs = this.pairs.filter(
        (pair) =>
          !endedByBlock.includes(pair.relation) ||
          ![from, to].includes(pair.from) ||
          ![from, to].includes(pair.to),
      );
    this.pairs.unshift({ relation, from, to, at: this.clock.now() });
    if (relation === 'block') this.events.emit('blocked', { by: from, member: to, device });
    if (relation === 'view') this.events.emit('viewed', { by: from, member: to });
  }

  /** Reported members are not matched with the reporter again. */
  report(by: Member, members: readonly Member[]): void {
    for (const member of members) this.set('report', by, member);
  }

  /** Whom the member likes, follows or blocks; the latest first. */
  from = (relation: Relation, member: Member): Member[] =>
    this.pairs
      .filter((pair) => pair.relation === relation && pair.from === member)
      .map(({ to }) => to);

  /** Those who like, follow or block the member, if asked only since a moment; the latest first. */
  to = (relation: Relation, member: Member, since = Number.NEGATIVE_INFINITY): Member[] =>
    this.pairs
      .filter((pair) => pair.relation === relation && pair.to === member && pair.at > since)
      .map(({ from }) => from);
}
