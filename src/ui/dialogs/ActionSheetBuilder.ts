/*
 * Collects the texts, styles and callbacks of an action sheet and opens it as a light box. The
 * setters pass their value to the `set` of the base class, which also provides `setCancelable`.
 * `show` hands over to the base class's `openSoon`, and the sheet itself is described by the two
 * overrides, `words` and `open`.
 */
import { type ImageSourcePropType, Keyboard, type TextStyle, type ViewStyle } from 'react-native';
import { LightBoxBuilder } from './LightBoxBuilder';

interface SheetOption {
  text: string;
  icon?: ImageSourcePropType;
  style?: ViewStyle;
  optionStyle?: TextStyle;
  disabled?: boolean;
  /** The button's name in tracking. */
  buttonName?: string;
}

export interface ActionSheetSettings {
  cancelable?: boolean;
  headerVisible?: boolean;
  headerStyle?: ViewStyle;
  title?: string;
  titleStyle?: TextStyle;
  subTitle?: string;
  subTitleStyle?: TextStyle;
  options?: readonly SheetOption[];
  optionStyle?: TextStyle;
  onCancel?: () => void;
  onSelect?: (index: number) => void;
}

/**
 * Takes the parameter types from the settings. Since the fields are optional, a setter also
 * accepts undefined, as when `ActionSheet` passes on a missing title.
 */
type Setting<K extends keyof ActionSheetSettings> = ActionSheetSettings[K];

/** A sheet with a few actions, and with a cancel button. */
export class ActionSheetBuilder extends LightBoxBuilder<ActionSheetSettings> {
  setHeaderVisable = (headerVisible: boolean) => this.set({ headerVisible });
  setHeaderStyle = (headerStyle: Setting<'headerStyle'>) => this.set({ headerStyle });
  setTitle = (title: Setting<'title'>) => this.set({ title });
  setTitleStyle = (titleStyle: Setting<'titleStyle'>) => this.set({ titleStyle });
  setSubTitle = (subTitle: Setting<'subTitle'>) => this.set({ subTitle });
  setSubTitleStyle = (subTitleStyle: Setting<'subTitleStyle'>) => this.set({ subTitleStyle });
  setCancelButtonCallback = (onCancel: Setting<'onCancel'>) => this.set({ onCancel });
  setSelectCallback = (onSelect: Setting<'onSelect'>) => this.set({ onSelect });
  /**
   * Passes on just the given rows, without joining them to those of an earlier call. Without an
   * argument the list is empty.
   */
  addOptions = (options: readonly SheetOption[] = []) => this.set({ options });
  setOptionStyle = (optionStyle: Setting<'optionStyle'>) => this.set({ optionStyle });

  /**
   * The keyboard goes first, so that it doesn't cover a sheet at the bottom of the screen.
   */
  show(): this {
    Keyboard.dismiss();
    return this.openSoon();
  }

  /**
   * The texts of this sheet in reading order. A missing title or subtitle stays in the list as
   * undefined.
   */
  protected override words() {
    const { title, subTitle, options = [] } = this.settings;
    return [title, subTitle, ...options.map(({ text }) => text)];
  }

  protected open() {
    const { settings } = this;
    // The two belong together: the sheet receives `dismiss` to close itself, and the navigator
    // receives `onClosed` to tell that it has gone.
    const { dismiss, onClosed } = this.closing();
    // Both ways out follow `cancelable`: when true, a tap on the background closes the sheet and
    // the back key is not overridden. When it is false or was never set, the back key is
    // overridden.
    return this.navigator.showLightBox({
      screen: 'views.OLActionSheet',
      passProps: { ...settings, dismiss },
      label: settings.title ?? settings.subTitle,
      style: { backgroundBlur: 'none', tapBackgroundToDismiss: settings.cancelable },
      overrideBackPress: !settings.cancelable,
      onClosed,
    });
  }
}
