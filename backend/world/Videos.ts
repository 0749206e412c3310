import { SECOND } from '@/core/time/units';
import type { Clock } from './Clock';
import type { Member } from './Member';
import { Refusal } from './Refusal';

/** The network whose videos bring a reward. It tells the service who has watched one, and each is paid once. */
export class Videos {
  /** How long one lasts. */
  seconds = 5;
  /** Since when the next one may run for a member: nobody watches two at a time. */
  private readonly since = new WeakMap<Member, number>();
  private readonly unpaid = new WeakMap<Member, number>();

  constructor(private readonly clock: Clock) {}

  /** A device fetches the next one, and hears how long it is. */
  fetch(member: Member): number {
    if (!this.since.has(member)) this.since.set(member, this.clock.now());
    return this.seconds;
  }

  /** A device has played one to its end. */
  end(member: Member): void {
    const now = this.clock.now();
    const since = this.since.get(member) ?? now;
    if (now - since < this.seconds * SECOND)
      throw new Refusal({
        en: 'This video is not over.',
        zh: '影片還沒播完。',
        ko: '영상이 아직 끝나지 않았어요.',
      });
    this.since.set(member, now);
    this.unpaid.set(member, (this.unpaid.get(member) ?? 0) + 1);
  }

  /** One of them is paid now. */
  pay(member: Member): void {
    const left = this.unpaid.get(member) ?? 0;
    if (left === 0)
      throw new Refusal({
        en: 'Please watch a video first.',
        zh: '請先看完一支影片。',
        ko: '먼저 영상을 봐 주세요.',
      });
    this.unpaid.set(member, left - 1);
  }
}
