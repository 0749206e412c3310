/*
 * Collects a call and a closing function through setters, then opens the rating screen as a light
 * box when show() is called.
 */
import type { RoomCall } from '@/models/RoomCall';
import { LightBoxBuilder } from '@/ui/dialogs/LightBoxBuilder';

interface FeedbackSettings {
  roomCall?: RoomCall;
  close?: () => void;
  cancelable?: boolean;
}

/** Asks how good a call was. */
export class CallingRateFeedbackBuilder extends LightBoxBuilder<FeedbackSettings> {
  setRoomCall = (roomCall: RoomCall) => this.set({ roomCall });
  /** Runs after the dialog has closed. */
  setClose = (close: () => void) => this.set({ close });

  show(): this {
    return this.openNow();
  }

  protected open() {
    // Without setClose() the screen gets a function that does nothing, so it can call close either
    // way.
    const { roomCall, close = () => {} } = this.settings;
    return this.navigator.showLightBox({
      screen: 'views.CallingRateFeedback',
      passProps: { roomCall, close, dismiss: () => this.dismiss() },
      style: { backgroundBlur: 'none' },
    });
  }
}
