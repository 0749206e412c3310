/*
 * Shows one of several notice screens at the upper edge and keeps the function that closes it.
 */
import type { Navigator } from '@/platform/navigator/types';

/** The notices at the upper edge. */
type NoticeScreen =
  | 'views.InAppNotification'
  | 'views.NotificationPanel'
  | 'views.CallingNotification'
  | 'views.SpotlightTopSnackBar';

interface Notice {
  screen: NoticeScreen;
  payload?: { message?: string };
  clickAction?: () => void;
  /** Runs before the notice closes. */
  dismiss?: () => void;
}

export class InAppNotice {
  /**
   * A 0 also gives the default, because `||` treats it as unset.
   */
  private seconds?: number;
  private close?: () => void;

  constructor(private readonly navigator: Navigator) {}

  /** In seconds; the default is 1. */
  setDuration(seconds: number): this {
    this.seconds = seconds;
    return this;
  }

  show({ screen, payload, clickAction, dismiss }: Notice): this {
    this.close = this.navigator.showInAppNotification({
      screen,
      passProps: {
        payload,
        clickAction,
        // For the notice's own screen. The builder's `dismiss` closes the notice without running
        // the given callback.
        dismiss: () => {
          dismiss?.();
          this.dismiss();
        },
      },
      position: 'top',
      dismissWithSwipe: true,
      autoDismissTimerSec: this.seconds || 1,
    });
    return this;
  }

  dismiss(): void {
    this.close?.();
  }
}
