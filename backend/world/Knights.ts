import type { Clock } from './Clock';
import type { Member } from './Member';
import { Refusal } from './Refusal';
import type { Wallet } from './Wallet';

interface Knighthood {
  readonly knight: Member;
  readonly price: number;
  readonly until: number;
}

const FIRST_PRICE = 1000;
const TERM = 30 * 24 * 3600 * 1000;
export const KNIGHT_STEP = 100;

/** The guardian of each host is whoever bid most. */
export class Knights {
  private readonly all = new Map<Member, Knighthood[]>();

  constructor(
    private readonly clock: Clock,
    private readonly wallet: Wallet,
  ) {}

  /** The latest first. */
  of = (host: Member): Knighthood[] => this.all.get(host) ?? [];

  current = (host: Member): Knighthood | undefined =>
    this.of(host).find(({ until }) => until > this.clock.now());

  nextPrice = (host: Member): number =>
    (this.current(host)?.price ?? FIRST_PRICE - KNIGHT_STEP) + KNIGHT_STEP;

  bid(host: Member, knight: Member, price: number): void {
    if (price < this.nextPrice(host) || knight.coin < price) {
      throw new Refusal('This bid cannot be placed.', 2005);
    }
    this.wallet.pay(knight, price);
    this.wallet.earn(host, 'stream', price, { from: knight });
    this.all.set(host, [{ knight, price, until: this.clock.now() + TERM }, ...this.of(host)]);
  }
}
