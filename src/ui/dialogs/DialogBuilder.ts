/*
 * Collects the settings of a general dialog through chained calls and opens the `views.OLDialog`
 * screen with them. The setters merge into one settings object, which `open` hands to the screen.
 * `show` first closes the dialog that is open and then waits through `openSoon`; `showNext` only
 * waits, and `showAtOnce` opens without a timer. A dialog can be replaced while it waits or after
 * it has opened, so `makeWay` and `onClosed` both report it.
 */
import { Keyboard } from 'react-native';
import { getTheme } from '@/core/Theme';
import { type DialogAction, okAction, pairOf, withAction } from './DialogAction';
import type { DialogSettings } from './DialogSettings';
import { LightBoxBuilder } from './LightBoxBuilder';
import { liveShareText, type ShareLink, type ShareOrigin, shareText } from './ShareLink';

/**
 * Ties a setter's parameter to the field it fills. The fields are optional, so undefined is
 * accepted, too: passing it overwrites an earlier value.
 */
type Setting<K extends keyof DialogSettings> = DialogSettings[K];

/** Builds a general dialog, and opens it over the navigator's screen. */
export class DialogBuilder extends LightBoxBuilder<DialogSettings> {
  /**
   * One callback of each kind is kept, so a later setter call replaces the earlier one.
   */
  private dismissCallback?: () => void;
  private replacedCallback?: () => void;

  /**
   * The setters are arrow fields, so they keep `this` when passed around as plain functions. Each
   * returns the builder for chaining.
   */
  setDialogBackgroundColor = (backdropColor: Setting<'backdropColor'>) =>
    this.set({ backdropColor });
  setViewAnimatable = (entrance: Setting<'entrance'>) => this.set({ entrance });
  setViewAnimatableBackground = (entranceBackground: Setting<'entranceBackground'>) =>
    this.set({ entranceBackground });
  setContentStyles = (cardStyle: Setting<'cardStyle'>) => this.set({ cardStyle });
  setContentLinearBorderColor = (borderColors: Setting<'borderColors'>) =>
    this.set({ borderColors });
  setDialogName = (name: Setting<'name'>) => this.set({ name });
  setTitle = (title: Setting<'title'>) => this.set({ title });
  setHeaderIcon = (headerIcon: Setting<'headerIcon'>) => this.set({ headerIcon });
  setMessageIcon = (messageIcon: Setting<'messageIcon'>) => this.set({ messageIcon });
  setHeaderPic = (headerPicture: Setting<'headerPicture'>) => this.set({ headerPicture });
  setHeaderBanner = (headerBanner: Setting<'headerBanner'>) => this.set({ headerBanner });
  setSubTitle = (subTitle: Setting<'subTitle'>) => this.set({ subTitle });
  setTitleContainerStyles = (titleBoxStyle: Setting<'titleBoxStyle'>) =>
    this.set({ titleBoxStyle });
  setTitleStyles = (titleStyle: Setting<'titleStyle'>) => this.set({ titleStyle });
  setMessage = (message: Setting<'message'>) => this.set({ message });
  setMessageStyles = (messageStyle: Setting<'messageStyle'>) => this.set({ messageStyle });
  setMessageLayout = (messageLayout: Setting<'messageLayout'>) => this.set({ messageLayout });
  /**
   * Call this before `setConfirmCountDown`, which checks the value at that moment: after 10 here,
   * a confirm countdown of 5 is dropped. In the reverse order both are kept. A 0 counts as no
   * countdown.
   */
  setDismissCountDown = (dismissCountDown: number) => this.set({ dismissCountDown });
  /** Ignored if the dialog already closes by itself. */
  setConfirmCountDown = (confirmCountDown: number) =>
    this.set(this.settings.dismissCountDown ? {} : { confirmCountDown });
  setCustomButton = (customButton: Setting<'customButton'>) => this.set({ customButton });
  /** Also runs when the countdown closes the dialog. */
  addCloseButtonAction = (onClose: Setting<'onClose'>) => this.set({ onClose });
  /** Sets two buttons; a missing one is OK. */
  addActions = (actions: readonly DialogAction[]) => this.set({ actions: pairOf(actions) });
  /**
   * Hands the actions collected so far to `withAction`, so the order of calls matters.
   * `addActions` ignores them and sets the pair anew.
   */
  addAction = (action: DialogAction | readonly DialogAction[] = okAction()) =>
    this.set({ actions: withAction(action, this.settings.actions) });
  addSingleAction = (singleAction: DialogAction) => this.set({ singleAction });
  addSingleCustomButton = (singleCustomButton: Setting<'singleCustomButton'>) =>
    this.set({ singleCustomButton });
  setNoButton = (noButton: boolean) => this.set({ noButton });
  setCloseButton = (closeButton: boolean) => this.set({ closeButton });
  setCheckboxContent = (checkbox: Setting<'checkbox'>) => this.set({ checkbox });
  setOptionList = (options: Setting<'options'>) => this.set({ options });
  setOptionListDefaultIndex = (defaultOption = 0) => this.set({ defaultOption });
  setIsMatchHint = (isMatchHint: boolean) => this.set({ isMatchHint });

  /**
   * Separate from `share`, because its text also depends on the streamer's name and the kind of
   * room.
   */
  setLiveShare = (
    link: string,
    onCopied?: () => void,
    streamerName?: string,
    isRoyalRoom?: boolean,
  ) =>
    this.set({
      share: {
        link,
        onCopied,
        viewFrom: 'live',
        text: liveShareText(link, streamerName, isRoyalRoom),
      },
    });
  /**
   * `share` runs here while the instance is still being built. It must stay a method: as an arrow
   * field declared further down it would be undefined at this point.
   */
  setStreamerShare = this.share('streamerShare');
  setProfileShare = this.share('profileShare');
  setTabShare = this.share('tabShare');
  setEventShare = this.share('eventShare');
  setMatchShare = this.share('matchShare');

  private share(viewFrom: Exclude<ShareOrigin, 'live'>) {
    // The text is made when the returned setter is called, not when the dialog opens.
    return (link: string, onCopied?: ShareLink['onCopied']) =>
      this.set({ share: { link, onCopied, viewFrom, text: shareText(viewFrom, link) } });
  }

  /** Runs when the dialog closes through `dismiss`: by its buttons, its countdown or its opener. */
  setDismissCallback(callback: () => void): this {
    this.dismissCallback = callback;
    return this;
  }

  /** Runs when another dialog replaces this one before it was answered. */
  setReplacedCallback(callback: () => void): this {
    this.replacedCallback = callback;
    return this;
  }

  /** Replaces an open dialog. Dialogs that are requested together open one by one. */
  show(): this {
    // Comes before `openSoon`, so the old dialog and the keyboard have the whole delay of 500 ms
    // to close.
    this.navigator.dismissLightBox({ replaced: true });
    Keyboard.dismiss();
    return this.openSoon();
  }

  /** For a dialog that opens together with its page: there is neither a keyboard nor another dialog to wait for. */
  showAtOnce = () => this.openNow();

  /**
   * Compared one by one with `===` while a dialog waits. The same title and message with `about` 7
   * and then 8 are two dialogs; with 7 twice, the second request withdraws the first. Messages
   * given as arrays match only if they are the same array, and a dialog with none of the three
   * never matches.
   */
  protected override words() {
    const { title, message, about } = this.settings;
    return [title, message, about];
  }

  /**
   * Runs on a dialog that is still waiting, so `onClosed` below can't report its replacement.
   * Showing the same builder twice within the delay also ends up here if it has a title, message
   * or subject.
   */
  protected override makeWay(): void {
    super.makeWay();
    this.replacedCallback?.();
  }

  /** Opens after the current dialog has been answered. */
  showNext = () => this.openSoon();

  protected open() {
    const { settings } = this;
    // Not cancelable unless asked for: then a press on the background does nothing and the back
    // key is overridden.
    const { title, message, cancelable = false } = settings;
    return this.navigator.showLightBox({
      screen: 'views.OLDialog',
      passProps: { settings, dismiss: () => this.dismiss() },
      label: title ?? (typeof message === 'string' ? message : undefined),
      style: {
        backgroundBlur: 'none',
        backgroundColor: settings.backdropColor ?? getTheme().surface.veil,
        tapBackgroundToDismiss: cancelable,
      },
      overrideBackPress: !cancelable,
      onClosed: (how) => how === 'replaced' && this.replacedCallback?.(),
    });
  }

  /**
   * The callback runs before the dialog closes, or before its timer is cleared if it is still
   * waiting. Pass false to close it without telling the opener.
   */
  override dismiss(tellsOpener = true): void {
    if (tellsOpener) this.dismissCallback?.();
    super.dismiss();
  }
}
