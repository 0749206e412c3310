import type { Navigator } from '@/platform/navigator/types';
import { type DialogAction, okAction } from './DialogAction';

/** A message at the lower edge with one button. */
export class SnackBarBuilder {
  private message?: string;
  private seconds?: number;
  private button: DialogAction<[]> = okAction();
  private close?: () => void;

  constructor(private readonly navigator: Navigator) {}

  setMessage(message: string): this {
    this.message = message;
    return this;
  }
  /** One second unless told otherwise. */
  setDuration(seconds: number): this {
    this.seconds = seconds;
    return this;
  }
  setAction(button: DialogAction<[]>): this {
    this.button = button;
    return this;
  }

  show(): this {
    const { message, button } = this;
    this.close = this.navigator.showInAppNotification({
      screen: 'views.OLSnackBar',
      passProps: { message, button, dismiss: () => this.dismiss() },
      position: 'bottom',
      dismissWithSwipe: true,
      autoDismissTimerSec: this.seconds || 1,
    });
    return this;
  }

  dismiss(): void {
    this.close?.();
  }
}
