interface Task {
  readonly at: number;
  readonly run: () => void;
}

const LONGEST_TIMEOUT = 2 ** 31 - 1;

/** The world's time. Tests move it forward, and everything that became due on the way happens at once. */
export class Clock {
  private ahead = 0;
  private tasks: Task[] = [];
  private timer: NodeJS.Timeout | undefined;

  now = (): number => Date.now() + this.ahead;

  /** As the app reads times. */
  text = (at = this.now()): string => new Date(at).toISOString();

  /** The day's name, for what happens once a day. */
  day = (at = this.now()): string => this.text(at).slice(0, 10);

  /** Runs something later; the result calls it off. */
  after(milliseconds: number, run: () => void): () => void {
    const task = { at: this.now() + milliseconds, run };
    this.tasks.push(task);
    this.wait();
    return () => {
      this.tasks = this.tasks.filter((other) => other !== task);
    };
  }

  move(milliseconds: number): void {
    this.ahead += milliseconds;
    this.runDue();
  }

  stop(): void {
    clearTimeout(this.timer);
    this.tasks = [];
  }

  private runDue = (): void => {
    const due = this.tasks.filter((task) => task.at <= this.now()).sort((a, b) => a.at - b.at);
    for (const task of due) {
      // A task that ran before may have called this one off.
      if (!this.tasks.includes(task)) continue;
      this.tasks = this.tasks.filter((other) => other !== task);
      try {
        task.run();
      } catch (error) {
        // What else is due must not suffer from it.
        console.error('Something that was due failed:', error);
      }
    }
    this.wait();
  };

  private wait(): void {
    clearTimeout(this.timer);
    if (this.tasks.length === 0) return;
    const next = Math.min(...this.tasks.map((task) => task.at)) - this.now();
    this.timer = setTimeout(this.runDue, Math.min(Math.max(next, 0), LONGEST_TIMEOUT));
    // What is due later keeps no ended program alive. A browser's timer never does.
    this.timer.unref?.();
  }
}
