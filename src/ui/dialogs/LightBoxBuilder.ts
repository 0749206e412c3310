import type { Navigator } from '@/platform/navigator/types';

/** The delay before a dialog opens, in which the keyboard and the previous dialog close. */
export const OPENING_MS = 500;

/** The last requested dialog that has not opened yet. */
let coming: LightBoxBuilder<{ cancelable?: boolean }> | undefined;

/**
 * The base of all dialog builders. Settings are read when the dialog opens, so they can still be changed after `show`.
 * A builder can be shown again.
 */
export abstract class LightBoxBuilder<Settings extends { cancelable?: boolean }> {
  private withdraw?: () => void;
  private leaveCallback?: () => void;

  constructor(
    protected readonly navigator: Navigator,
    protected readonly settings = {} as Settings,
  ) {}

  protected set(change: Partial<Settings>): this {
    Object.assign(this.settings, change);
    return this;
  }

  /** Lets a press beside the dialog close it, without an action. */
  setCancelable(cancelable: boolean): this {
    this.settings.cancelable = cancelable;
    return this;
  }

  /** Runs when the dialog closes without an answer: by the back key, a press beside it, or for another dialog. */
  setLeaveCallback(callback: () => void): this {
    this.leaveCallback = callback;
    return this;
  }

  /** For dialogs whose every button is an answer: lets them close it, and handles closing without one. */
  protected closing() {
    let isAnswered = false;
    return {
      dismiss: () => {
        isAnswered = true;
        this.dismiss();
      },
      onClosed: () => {
        if (!isAnswered) this.leaveCallback?.();
      },
    };
  }

  /** Opens the dialog, and returns how to close it. */
  protected abstract open(): () => void;

  protected openNow(): this {
    this.withdraw = this.open();
    return this;
  }

  protected openSoon(): this {
    // A second press must not open a second dialog.
    if (coming?.asksLike(this)) coming.makeWay();
    coming = this;
    const opening = setTimeout(() => {
      if (coming === this) coming = undefined;
      this.openNow();
    }, OPENING_MS);
    this.withdraw = () => clearTimeout(opening);
    return this;
  }

  /** The text and subject of the dialog, by which repeated requests are recognised. */
  protected words(): readonly unknown[] {
    return [];
  }
  private asksLike(other: LightBoxBuilder<{ cancelable?: boolean }>): boolean {
    const [own, others] = [this.words(), other.words()];
    const isSame = own.length === others.length && own.every((word, at) => word === others[at]);
    return isSame && own.some(Boolean);
  }
  protected makeWay(): void {
    this.withdraw?.();
    this.leaveCallback?.();
  }

  /** Closes only this dialog, or cancels it before it has opened. */
  dismiss(): void {
    if (coming === this) coming = undefined;
    this.withdraw?.();
  }
}
