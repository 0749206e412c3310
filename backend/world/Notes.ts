import { keepNewest } from './keepNewest';

const MOST = 1_000;

/** What happened last, for tests to read. */
export class Notes<T extends object> {
  private readonly latest = new Set<T>();

  get all(): readonly T[] {
    return [...this.latest];
  }

  add(note: T): void {
    this.latest.add(note);
    keepNewest(this.latest, MOST);
  }
}
