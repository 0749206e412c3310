/*
 * Collects the settings for the feedback sheet through its setters, then opens it as a light box
 * with `show`. The callbacks have to be set before that, since `open` reads the settings once.
 */
import type { Mate } from '@/models/Mate';
import { LightBoxBuilder } from '@/ui/dialogs/LightBoxBuilder';

export interface HangoutFeedbackSettings {
  cancelable?: boolean;
  mate?: Mate;
  onSelect?: () => void;
  onCompleted?: () => void;
  hangoutFeedbackDidMount?: () => void;
}

/** Asks the member why they hung up. */
export class HangoutFeedbackBuilder extends LightBoxBuilder<HangoutFeedbackSettings> {
  setMate = (mate: Mate) => this.set({ mate });
  setSelect = (onSelect: () => void) => this.set({ onSelect });
  setCompletedCallback = (onCompleted: () => void) => this.set({ onCompleted });
  setHangoutFeedbackDidMount = (hangoutFeedbackDidMount: () => void) =>
    this.set({ hangoutFeedbackDidMount });

  show(): this {
    return this.openNow();
  }

  protected open() {
    // Without a mate the sheet gets one that has no id, so it only thanks the member.
    const { mate = {}, hangoutFeedbackDidMount, onSelect, onCompleted } = this.settings;
    return this.navigator.showLightBox({
      screen: 'views.HangoutFeedback',
      passProps: {
        mate,
        hangoutFeedbackDidMount,
        // The sheet is dismissed before the callbacks, so that these may open something else.
        select: () => {
          this.dismiss();
          onSelect?.();
          onCompleted?.();
        },
      },
      style: { backgroundBlur: 'none', tapBackgroundToDismiss: false },
      overrideBackPress: true,
    });
  }
}
