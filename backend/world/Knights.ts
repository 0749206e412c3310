import { DAY } from '@/core/time/units';
import type { Book } from './Book';
import type { Clock } from './Clock';
import type { Member } from './Member';
import { Refusal } from './Refusal';
import { unreadable } from './refusals';
import type { Streams } from './Streams';
import type { Wallet } from './Wallet';
import type { WorldEmitter } from './WorldEvents';

export interface Knighthood {
  readonly knight: Member;
  readonly price: number;
  readonly until: number;
  /** The knight wears the equipment in the host's live rooms. */
  isEquipped?: boolean;
  /** Somebody has bid more before the term was over, or one of the two has blocked the other. */
  isLost?: boolean;
}

/** The state that a bid is meant for: the knight's id, 0 without one, and the next price. */
interface Standing {
  readonly knight: number;
  readonly price: number;
}

const FIRST_PRICE = 100;
const TERM = 7 * DAY;
export const KNIGHT_STEP = 10;
const CANNOT_PAY = 2005;

/** The guardian of each host: the highest bidder. */
export class Knights {
  private readonly all = new Map<Member, Knighthood[]>();

  constructor(
    private readonly clock: Clock,
    private readonly wallet: Wallet,
    private readonly book: Book,
    private readonly streams: Streams,
    private readonly events: WorldEmitter,
  ) {
    events.on('blocked', ({ by, member }) => {
      this.dismiss(by, member);
      this.dismiss(member, by);
    });
  }

  /** The latest first. */
  private of = (host: Member): Knighthood[] => this.all.get(host) ?? [];

  current = (host: Member): Knighthood | undefined =>
    this.of(host).find(({ until, isLost }) => !isLost && until > this.clock.now());

  /** Those who have stood by the host for the whole term. */
  past = (host: Member): Knighthood[] =>
    this.of(host).filter(({ until, isLost }) => !isLost && until <= this.clock.now());

  nextPrice = (host: Member): number =>
    (this.current(host)?.price ?? FIRST_PRICE - KNIGHT_STEP) + KNIGHT_STEP;

  private standing = (host: Member): Standing => ({
    knight: this.current(host)?.knight.id ?? 0,
    price: this.nextPrice(host),
  });

  bid(host: Member, knight: Member, price: number, seen = this.standing(host)): void {
    if (knight === host) throw unreadable();
    const now = this.standing(host);
    const hasChanged = seen.knight !== now.knight || seen.price !== now.price;
    if (hasChanged || price < now.price || knight.coin < price) {
      throw new Refusal(
        {
          en: 'This bid cannot be placed.',
          zh: '無法出價，請再試一次。',
          ko: '이 금액은 제시할 수 없어요. 다시 시도해 주세요.',
        },
        CANNOT_PAY,
      );
    }
    this.wallet.pay(knight, price);
    const stream = this.streams.of(host);
    this.book.write({ work: 'guard', to: host, from: knight, catnip: price, stream });
    this.appoint(host, knight, price);
  }

  private dismiss(host: Member, knight: Member): void {
    const current = this.current(host);
    if (current?.knight !== knight) return;
    current.isLost = true;
    this.events.emit('knight', { host });
  }

  /** The member has left: nobody guards them, nor they anybody. */
  forget(member: Member): void {
    this.all.delete(member);
    for (const [host, all] of this.all) {
      this.dismiss(host, member);
      this.all.set(
        host,
        all.filter(({ knight }) => knight !== member),
      );
    }
  }

  appoint(host: Member, knight: Member, price: number, since = this.clock.now()): void {
    const before = this.current(host);
    if (before) before.isLost = true;
    const until = since + TERM;
    const isEquipped = before?.knight === knight && before.isEquipped;
    this.all.set(host, [{ knight, price, until, isEquipped }, ...this.of(host)]);
    this.events.emit('knight', { host });
    this.clock.after(until - this.clock.now(), () => this.events.emit('knight', { host }));
  }
}
