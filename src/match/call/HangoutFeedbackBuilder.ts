/*
 * Collects the settings of the feedback dialog through its setters and turns them into the props
 * of the screen 'views.HangoutFeedback'. The settings are read once, when open runs, so a callback
 * set later does not reach a dialog that is already showing.
 */
import type { Mate } from '@/models/Mate';
import { LightBoxBuilder } from '@/ui/dialogs/LightBoxBuilder';

interface FeedbackSettings {
  mate?: Pick<Mate, 'id'>;
  select?: () => void;
  completed?: () => void;
  didMount?: () => void;
  cancelable?: boolean;
}

/** Asks why the member left a talk. */
export class HangoutFeedbackBuilder extends LightBoxBuilder<FeedbackSettings> {
  setMate = (mate: FeedbackSettings['mate']) => this.set({ mate });
  /** Runs when a reason was chosen and the dialog has closed. */
  setSelect = (select: () => void) => this.set({ select });
  /** Runs after that. */
  setCompletedCallback = (completed: () => void) => this.set({ completed });
  setHangoutFeedbackDidMount = (didMount: () => void) => this.set({ didMount });

  show(): this {
    return this.openNow();
  }

  protected open() {
    // Without a mate the screen receives an empty object, so it can read mate.id without a check.
    const { mate = {}, select, completed, didMount } = this.settings;
    return this.navigator.showLightBox({
      screen: 'views.HangoutFeedback',
      passProps: {
        mate,
        hangoutFeedbackDidMount: didMount,
        // Takes no argument and hands none on, so the callbacks learn that a reason was chosen,
        // not which.
        select: () => {
          this.dismiss();
          select?.();
          completed?.();
        },
      },
      style: { backgroundBlur: 'none', backgroundColor: 'rgba(0,0,0,0.4)' },
    });
  }
}
