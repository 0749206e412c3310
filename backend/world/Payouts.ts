import { DAY } from '@/core/time/units';
import type { Book, Line } from './Book';
import type { Clock } from './Clock';
import type { Member } from './Member';
import { Refusal } from './Refusal';
import { monthBefore, workMonth } from './workDays';

interface Payout {
  readonly member: Member;
  readonly as: 'cash' | 'cans';
  readonly amount: number;
  readonly at: number;
}

/** Earnings are checked for a week. */
const CHECKED_AFTER = 7 * DAY;
const LEAST_CASH = 1000;
/** Less in a month is not exchanged. */
export const LEAST_CATNIPS = 500;

/** Has no contract, neither for calls nor for live rooms. */
export const isAmateur = ({ is_angel, is_contracted }: Member): boolean =>
  !is_angel && !is_contracted;

export const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);

/** Exchanges catnips: for cash with hosts under contract, for cans with everybody else. */
export class Payouts {
  readonly all: Payout[] = [];
  /** Who has asked for a contract. */
  readonly applicants = new Set<Member>();

  constructor(
    private readonly clock: Clock,
    private readonly book: Book,
  ) {}

  private lastMonth(member: Member): number {
    const month = monthBefore(this.clock.now(), member);
    return this.earned(member, ({ at }) => workMonth(at, member) === month);
  }

  private earned = (member: Member, counts: (line: Line) => boolean): number =>
    sum(
      this.book
        .earnedBy(member)
        .filter(counts)
        .map(({ catnip }) => catnip),
    );

  private isChecked = ({ at }: Line) => at <= this.clock.now() - CHECKED_AFTER;

  /** The newest comes first. */
  of = (member: Member, as: Payout['as']): Payout[] =>
    this.all
      .filter((payout) => payout.member === member && payout.as === as)
      .sort((a, b) => b.at - a.at);

  pending = (member: Member): number => this.earned(member, (line) => !this.isChecked(line));

  /** Catnips exchanged for cans are not paid again. */
  balance(member: Member, counts: (line: Line) => boolean = this.isChecked): number {
    const paid = this.all.filter((payout) => payout.member === member);
    return Math.max(0, this.earned(member, counts) - sum(paid.map(({ amount }) => amount)));
  }

  withdraw(member: Member, cash: number): void {
    if (isAmateur(member))
      throw new Refusal({
        en: 'Cash is for hosts under contract.',
        zh: '官方直播主才能提領現金。',
        ko: '현금은 파트너 스트리머만 받을 수 있어요.',
      });
    if (cash < LEAST_CASH)
      throw new Refusal({
        en: `You can withdraw NT$${LEAST_CASH} or more.`,
        zh: `最低提領金額為 NT$${LEAST_CASH}。`,
        ko: `NT$${LEAST_CASH} 이상부터 출금할 수 있어요.`,
      });
    if (cash > this.balance(member))
      throw new Refusal({
        en: 'Your balance has changed meanwhile.',
        zh: '你的餘額已經變了，請再確認一次。',
        ko: '그사이 잔액이 바뀌었어요. 다시 확인해 주세요.',
      });
    this.all.push({ member, as: 'cash', amount: cash, at: this.clock.now() });
  }

  /**
   * Whoever deletes the account gets what is still owed to them on the next pay day, however little it is. Their
   * contract, which is kept elsewhere, names them by the same id.
   */
  settle(member: Member): void {
    const amount = this.balance(member, () => true);
    if (!isAmateur(member) && amount > 0)
      this.all.push({ member, as: 'cash', amount, at: this.clock.now() });
    this.applicants.delete(member);
  }

  hasExchanged(member: Member): boolean {
    const now = workMonth(this.clock.now(), member);
    return this.of(member, 'cans').some(({ at }) => workMonth(at, member) === now);
  }

  /** Last month's catnips, which can be exchanged once, until this month ends. */
  convertible(member: Member): number {
    const catnips = this.lastMonth(member);
    const counts = isAmateur(member) && catnips >= LEAST_CATNIPS && !this.hasExchanged(member);
    return counts ? catnips : 0;
  }

  mayApply = (member: Member): boolean =>
    isAmateur(member) && !this.applicants.has(member) && this.lastMonth(member) >= LEAST_CATNIPS;

  /** Asking again changes nothing. */
  apply(member: Member): boolean {
    if (this.mayApply(member)) this.applicants.add(member);
    return this.applicants.has(member);
  }

  exchange(member: Member): void {
    const amount = this.convertible(member);
    if (amount === 0)
      throw new Refusal({
        en: 'There is nothing to exchange this month.',
        zh: '這個月沒有可以兌換的魅力值。',
        ko: '이번 달에는 바꿀 캣닢이 없어요.',
      });
    this.all.push({ member, as: 'cans', amount, at: this.clock.now() });
    member.coin += amount;
  }
}
