import { randomInt } from 'node:crypto';
import type { Member } from './Member';

export interface GiftCard {
  readonly name: 'convenience' | 'coffee' | 'cinema' | 'books';
  /** In New Taiwan dollars. */
  readonly worth: number;
  readonly pearls: number;
}

/** The cards of shops in Taiwan that members get for pearls. */
export const giftCards: readonly GiftCard[] = [
  { name: 'convenience', worth: 50, pearls: 50 },
  { name: 'coffee', worth: 100, pearls: 100 },
  { name: 'cinema', worth: 300, pearls: 280 },
  { name: 'books', worth: 500, pearls: 450 },
];

interface OwnCard {
  readonly card: GiftCard;
  /** The shop takes it for the card. */
  readonly code: string;
}

const digits = () => String(randomInt(10_000)).padStart(4, '0');

export class GiftCards {
  private readonly owned = new WeakMap<Member, readonly OwnCard[]>();

  /** Those that the member has got, the latest first. */
  of = (member: Member): readonly OwnCard[] => this.owned.get(member) ?? [];

  /**
   * Exchanges pearls for a card. Nothing happens when the member has seen another number of pearls: then they have the
   * card already, or have spent the pearls elsewhere.
   */
  exchange(member: Member, name: string, seen: number): OwnCard | undefined {
    const card = giftCards.find((one) => one.name === name);
    if (!card || seen !== member.pearl || member.pearl < card.pearls) return undefined;
    member.pearl -= card.pearls;
    const own = { card, code: [digits(), digits(), digits()].join(' ') };
    this.owned.set(member, [own, ...this.of(member)]);
    return own;
  }
}
