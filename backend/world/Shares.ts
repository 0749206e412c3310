interface Limits {
  /** For one connection, and for all from one network address together. */
  readonly one: number;
  readonly all: number;
  /** For one connection while all together have more: enough for the app, so that only who takes too much is refused. */
  readonly few: number;
}

/** Counts what the connections from each network address take up. */
export class Shares {
  private readonly sums = new Map<string, number>();

  constructor(private readonly limits: Limits) {}

  /** Counts so much more, or less. */
  add(from: string, count: number): void {
    const sum = (this.sums.get(from) ?? 0) + count;
    if (sum > 0) this.sums.set(from, sum);
    else this.sums.delete(from);
  }

  /** Whether so much is too much for one connection. */
  isTooMuch(from: string, count: number): boolean {
    const { one, all, few } = this.limits;
    return count > ((this.sums.get(from) ?? 0) > all ? few : one);
  }
}
