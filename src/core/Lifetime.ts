import { EventBus, type EventName, removeAll, type Subscription } from './EventBus';

/** Owns subscriptions and timers, and ends them all at `close`. What is added later ends at once. */
export class Lifetime {
  private readonly running = new Set<Subscription>();
  isOpen = true;

  keep(subscription: Subscription): void {
    if (this.isOpen) this.running.add(subscription);
    else subscription.remove();
  }

  listen<N extends EventName>(...to: Parameters<typeof EventBus.addListener<N>>): void {
    this.keep(EventBus.addListener(...to));
  }

  every(ms: number, action: () => void): void {
    const timer = setInterval(action, ms);
    this.keep({ remove: () => clearInterval(timer) });
  }

  /** A timeout. Returns how to cancel it. */
  after(ms: number, action: () => void): () => void {
    const timer = setTimeout(() => {
      this.running.delete(waiting);
      action();
    }, ms);
    const waiting = { remove: () => clearTimeout(timer) };
    this.keep(waiting);
    return () => {
      this.running.delete(waiting);
      clearTimeout(timer);
    };
  }

  close(): void {
    this.isOpen = false;
    removeAll([...this.running]);
    this.running.clear();
  }
}
