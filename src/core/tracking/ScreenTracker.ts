import { reportNamedEvent } from './reportEvent';

/** Reports a screen's steps, each as a named event of its own. Made once, when the screen opens. */
export class ScreenTracker {
  constructor(private readonly screen: string) {
    this.trackAction('ComponentDidMount');
  }

  trackAction(step: string) {
    reportNamedEvent(`${this.screen}/${step}`);
  }

  trackError(reason: string) {
    this.trackAction(reason);
  }
}
