interface Task {
  readonly at: number;
  /** Missing once it was called off. */
  run?: () => void;
}

const LONGEST_TIMEOUT = 2 ** 31 - 1;

/** The world's time. Tests move it forward, and everything that became due on the way happens at once, in its order. */
export class Clock {
  private ahead = 0;
  /** What is due first stands first. */
  private tasks: Task[] = [];
  private timer: NodeJS.Timeout | undefined;

  now = (): number => Date.now() + this.ahead;

  /** As the app reads times. */
  text = (at = this.now()): string => new Date(at).toISOString();

  /** Runs something later; the result calls it off. */
  after(milliseconds: number, run: () => void): () => void {
    const task: Task = { at: this.now() + milliseconds, run };
    this.tasks.splice(this.countUntil(task.at), 0, task);
    this.wait();
    return () => {
      task.run = undefined;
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

  /** How many tasks are due by then. */
  private countUntil(time: number): number {
    let [least, most] = [0, this.tasks.length];
    while (least < most) {
      const middle = Math.floor((least + most) / 2);
      if ((this.tasks[middle]?.at ?? 0) <= time) least = middle + 1;
      else most = middle;
    }
    return least;
  }

  private runDue = (): void => {
    for (const task of this.tasks.splice(0, this.countUntil(this.now()))) {
      try {
        task.run?.();
      } catch (error) {
        // What else is due must not suffer from it.
        console.error('Something that was due failed:', error);
      }
    }
    this.wait();
  };

  private wait(): void {
    clearTimeout(this.timer);
    const [first] = this.tasks;
    if (!first) return;
    const next = first.at - this.now();
    this.timer = setTimeout(this.runDue, Math.min(Math.max(next, 0), LONGEST_TIMEOUT));
    // What is due later keeps no ended program alive. A browser's timer never does.
    this.timer.unref?.();
  }
}
