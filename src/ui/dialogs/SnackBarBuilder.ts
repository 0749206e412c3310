/*
 * Collects a message, a duration and a button, then shows them as an in-app notification at the
 * bottom. `show` keeps the function that closes the notification, and both the button's view and
 * the owner of the builder close it through `dismiss`.
 */
import type { Navigator } from '@/platform/navigator/types';
import { type DialogAction, okAction } from './DialogAction';

/** A message with one button at the lower edge. */
export class SnackBarBuilder {
  private message?: string;
  private seconds?: number;
  private button: DialogAction<[]> = okAction();
  /**
   * Set by `show`. Until then `dismiss` does nothing.
   */
  private close?: () => void;

  constructor(private readonly navigator: Navigator) {}

  setMessage(message: string): this {
    this.message = message;
    return this;
  }
  /** In seconds; the default is 1. */
  setDuration(seconds: number): this {
    // A duration of 0 counts as not set, so `show` uses 1 second for it.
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
