import type { Navigator } from '@/platform/navigator/types';
import { EventBus, type EventName, removeAll, type Subscription } from '../EventBus';

/**
 * The open main screen, as its start steps see it. What they begin through it ends with it,
 * also when they come to it only after the screen has gone.
 */
export class MainScreen {
  private readonly running: Subscription[] = [];
  isOpen = true;

  constructor(readonly navigator: Navigator) {}

  keep(subscription: Subscription): void {
    if (this.isOpen) this.running.push(subscription);
    else subscription.remove();
  }

  listen<N extends EventName>(...to: Parameters<typeof EventBus.addListener<N>>): void {
    this.keep(EventBus.addListener(...to));
  }

  every(ms: number, action: () => void): void {
    const timer = setInterval(action, ms);
    this.keep({ remove: () => clearInterval(timer) });
  }

  after(ms: number, action: () => void): void {
    const timer = setTimeout(action, ms);
    this.keep({ remove: () => clearTimeout(timer) });
  }

  close(): void {
    this.isOpen = false;
    removeAll(this.running.splice(0));
  }
}
