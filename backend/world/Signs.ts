import { randomUUID } from 'node:crypto';
import type { Member } from './Member';

/** Signatures that a device has to bring back, each good for one redemption. */
export class Signs {
  private readonly open = new Map<string, Member>();

  issue(member: Member): string {
    const sign = randomUUID();
    this.open.set(sign, member);
    return sign;
  }

  has = (member: Member, sign: string): boolean => this.open.get(sign) === member;

  use = (member: Member, sign: string): boolean => this.has(member, sign) && this.open.delete(sign);

  takeBack(member: Member): void {
    for (const [sign, owner] of this.open) if (owner === member) this.open.delete(sign);
  }

  /** Uses up the signature, and answers whose it was. */
  redeem(sign: string): Member | undefined {
    const member = this.open.get(sign);
    this.open.delete(sign);
    return member;
  }
}
