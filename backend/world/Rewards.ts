import type { Member } from './Member';

/** Small favours and the cans they bring, once for each member. */
const favours = [
  { type: 'rating', coin: 20 },
  { type: 'fp', coin: 10 },
  { type: 'li', coin: 10 },
  { type: 'sh', coin: 30 },
  { type: 'ad', coin: 5 },
];
type Favour = (typeof favours)[number];

export class Rewards {
  private readonly given = new WeakMap<Member, Set<string>>();

  taken = (member: Member, reward: string): boolean => this.given.get(member)?.has(reward) ?? false;

  /** Marks a reward as given. False when the member had it before. */
  take(member: Member, reward: string): boolean {
    if (this.taken(member, reward)) return false;
    this.given.set(member, (this.given.get(member) ?? new Set()).add(reward));
    return true;
  }

  left = (member: Member): Favour[] => favours.filter(({ type }) => !this.taken(member, type));

  /** Gives the cans of a favour that is still open. */
  grant(member: Member, type: string): void {
    const favour = this.left(member).find((one) => one.type === type);
    if (favour && this.take(member, type)) member.coin += favour.coin;
  }
}
