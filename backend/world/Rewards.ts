import type { Member } from './Member';

/** Small favours and the cans they bring, once for each member. */
const favours = [
  { id: 1, type: 'rating', coin: 20, desc: 'Rate Orlem in the store' },
  { id: 2, type: 'fp', coin: 10, desc: 'Follow our page' },
  { id: 3, type: 'li', coin: 10, desc: 'Tell a friend about Orlem' },
  { id: 4, type: 'sh', coin: 30, desc: 'Share your story' },
  { id: 5, type: 'ad', coin: 5, desc: 'Watch a video' },
];
type Favour = (typeof favours)[number];

export class Rewards {
  private readonly given = new Map<Member, Set<string>>();

  taken = (member: Member, reward: string): boolean => this.given.get(member)?.has(reward) ?? false;

  /** Marks a reward as given. False when the member had it before. */
  take(member: Member, reward: string): boolean {
    if (this.taken(member, reward)) return false;
    this.given.set(member, (this.given.get(member) ?? new Set()).add(reward));
    return true;
  }

  left = (member: Member): Favour[] => favours.filter(({ type }) => !this.taken(member, type));

  /** Gives the cans of a favour that is still open. */
  grant(member: Member, wanted: (favour: Favour) => boolean): boolean {
    const favour = this.left(member).find(wanted);
    if (!favour) return false;
    this.take(member, favour.type);
    member.coin += favour.coin;
    return true;
  }
}
