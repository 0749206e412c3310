import type { Navigator } from '@/platform/navigator/types';

/** How long after `show` a dialog opens: the keyboard and the dialog before it are gone by then. */
export const OPENING_MS = 500;

/** The dialog that was asked for last and has not opened yet. */
let coming: LightBoxBuilder<{ cancelable?: boolean }> | undefined;

/**
 * What the builders of dialogs share. Settings are read when the dialog opens, so whoever asked for one may still
 * complete it; and a builder may be shown again.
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

  /** A press beside the dialog closes it, and no action runs. */
  setCancelable(cancelable: boolean): this {
    this.settings.cancelable = cancelable;
    return this;
  }

  /** Runs when the dialog goes without an answer: by the back key, a press beside it, or for another dialog. */
  setLeaveCallback(callback: () => void): this {
    this.leaveCallback = callback;
    return this;
  }

  /** For dialogs whose buttons all answer them: how these close it, and what follows when none has. */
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

  /** Opens the dialog's screen and answers how to close it. */
  protected abstract open(): () => void;

  protected openNow(): this {
    this.withdraw = this.open();
    return this;
  }

  protected openSoon(): this {
    // A second press on the same button asks no second time.
    if (coming?.asksLike(this)) coming.makeWay();
    coming = this;
    const opening = setTimeout(() => {
      if (coming === this) coming = undefined;
      this.openNow();
    }, OPENING_MS);
    this.withdraw = () => clearTimeout(opening);
    return this;
  }

  /** What the dialog says, and about whom: by this it is known when it is asked for again. */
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

  /** Closes this dialog, or withdraws it before it has opened. Another dialog stays. */
  dismiss(): void {
    if (coming === this) coming = undefined;
    this.withdraw?.();
  }
}
