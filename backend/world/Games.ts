import { randomBytes } from 'node:crypto';
import { DAY } from '@/core/time/units';
import type { Clock } from './Clock';
import type { Days } from './Days';
import type { Member } from './Member';
import { Refusal } from './Refusal';
import { notThere } from './refusals';
import type { Wallet } from './Wallet';
import type { Words } from './words';

export interface Game {
  readonly id: number;
  /** The file that plays it. */
  readonly script: string;
  readonly emoji: string;
  readonly name: Words;
  readonly hint: Words;
  /** The price of a round, in cans. */
  readonly price: number;
  /** The most points a second, and in a round. */
  readonly pace: number;
  readonly most: number;
}

/** A page on which a member plays. */
interface Pass {
  readonly member: Member;
  readonly game: Game;
}

interface Result extends Pass {
  readonly score: number;
  readonly at: number;
}

/** No day is longer, also for those who have just moved. */
const KEPT_MS = 2 * DAY;

export class Games {
  private readonly passes = new Map<string, Pass>();
  /** When the rounds began that have brought no result yet. */
  private readonly rounds = new Map<string, number>();
  private results: Result[] = [];
  /** By day and round: nobody wins a game's prize twice a day. */
  private readonly won = new Set<string>();

  constructor(
    readonly all: readonly Game[],
    private readonly clock: Clock,
    private readonly days: Days,
    private readonly wallet: Wallet,
  ) {}

  withId(id: unknown): Game {
    const game = this.all.find((candidate) => candidate.id === Number(id));
    if (!game) throw notThere();
    return game;
  }

  /** The word by which the game's page is known to the service. */
  admit(member: Member, game: Game): string {
    const word = randomBytes(16).toString('hex');
    this.passes.set(word, { member, game });
    return word;
  }

  pass(word: string): Pass {
    const pass = this.passes.get(word);
    if (!pass)
      throw new Refusal({
        en: 'Please open the game again.',
        zh: '請重新開啟遊戲。',
        ko: '게임을 다시 열어 주세요.',
      });
    return pass;
  }

  /** The price of the next round: nothing after a paid one that broke off. */
  price = (pass: Pass): number => (this.rounds.has(keyOf(pass)) ? 0 : pass.game.price);

  begin(pass: Pass): void {
    this.wallet.pay(pass.member, this.price(pass));
    this.rounds.set(keyOf(pass), this.clock.now());
  }

  /** The same result may come twice, when its answer was lost on the way. */
  end(pass: Pass, points: number): void {
    const begun = this.rounds.get(keyOf(pass));
    if (begun === undefined) return;
    const { most, pace } = pass.game;
    const seconds = (this.clock.now() - begun) / 1000;
    const score = Math.floor(Math.max(0, Math.min(points, most, pace * seconds)));
    const isBest = score > (this.best(pass)?.score ?? 0);
    const prize = isBest ? this.prize(pass) : 0;
    if (prize > 0) this.won.add(this.prizeOfToday(pass));
    pass.member.coin += prize;
    this.rounds.delete(keyOf(pass));
    this.add({ ...pass, score });
  }

  /** The cans for the first place: twice the price of a round. */
  prize = (pass: Pass): number => (this.won.has(this.prizeOfToday(pass)) ? 0 : 2 * pass.game.price);

  private readonly prizeOfToday = (pass: Pass): string =>
    `${this.days.today(pass.member).name} ${keyOf(pass)}`;

  add(result: Omit<Result, 'at'>): void {
    const oldest = this.clock.now() - KEPT_MS;
    this.results = this.results.filter(({ at }) => at > oldest);
    this.results.push({ ...result, at: this.clock.now() });
  }

  forget(member: Member): void {
    this.results = this.results.filter((one) => one.member !== member);
    for (const [word, pass] of this.passes) if (pass.member === member) this.passes.delete(word);
  }

  /** The best result of the member's day, of everybody or their own; who reached it first keeps the place. */
  best({ member, game }: Pass, isOwn = false): Result | undefined {
    const { since } = this.days.today(member);
    return this.results
      .filter((one) => one.game === game && one.at >= since && (!isOwn || one.member === member))
      .sort((a, b) => b.score - a.score)[0];
  }
}

const keyOf = ({ member, game }: Pass) => `${member.id} ${game.id}`;
