/*
 * Gathers the settings of a text dialog in a chain of calls and opens OLTextDialog with them. Each
 * setter stores its part through the inherited `set`, and properties of the field itself are
 * merged into `inputProps`. `show` hands over to the inherited opening, for which `open` supplies
 * the screen and `words` the header and description.
 */
import type { ColorValue, TextInputProps, TextStyle, ViewStyle } from 'react-native';
import { type DialogAction, pairOf, withAction } from './DialogAction';
import { LightBoxBuilder } from './LightBoxBuilder';

/** Receives the current text and the initial one. */
export interface TextAction extends DialogAction<[text: string, defaultValue: string]> {
  /** Ignored while the field is empty. */
  cantNull?: boolean;
}

/**
 * These become the props of OLTextDialog, which supplies defaults for several missing ones: an
 * empty text, a multiline field and an OK button.
 */
export interface TextDialogSettings {
  /**
   * Read in `open` for taps on the background; the dialog component does not use it.
   */
  cancelable?: boolean;
  header?: string;
  headerColor?: ColorValue;
  headerStyle?: TextStyle;
  subtitle?: string;
  description?: string;
  descriptionStyle?: TextStyle;
  descriptionBoxStyle?: ViewStyle;
  defaultValue?: string;
  /** Added to the default value. */
  tailValue?: string;
  multiline?: boolean;
  inputStyle?: TextStyle;
  /**
   * `value`, `onSubmitEditing` and `style` have no effect here, because OLTextDialog sets them
   * itself. Its `onChangeText` calls the one given here.
   */
  inputProps?: TextInputProps;
  actions?: readonly TextAction[];
  /** A single wide button, enabled once there is a text. */
  singleAction?: TextAction;
  /** Opens an iPhone's keyboard at once. */
  keyboardFocus?: boolean;
  closeButton?: boolean;
  onClose?: () => void;
}

type Setting<K extends keyof TextDialogSettings> = TextDialogSettings[K];

/** Asks the member for a text. */
export class TextDialogBuilder extends LightBoxBuilder<TextDialogSettings> {
  /**
   * Merges a change over the properties set so far, so the latest call wins. `setTextInputProps`
   * merges the other way round: after `setMaxTextLength(20)`, passing a `maxLength` of 50 there
   * still leaves 20.
   */
  private setInput(change: TextInputProps): this {
    return this.set({ inputProps: { ...this.settings.inputProps, ...change } });
  }

  setHeader = (header: Setting<'header'>) => this.set({ header });
  setHeaderColor = (headerColor: Setting<'headerColor'>) => this.set({ headerColor });
  setTitleStyle = (headerStyle: Setting<'headerStyle'>) => this.set({ headerStyle });
  setHeaderDesc = (description: Setting<'description'>) => this.set({ description });
  setDescStyle = (descriptionStyle: Setting<'descriptionStyle'>) => this.set({ descriptionStyle });
  setDescContainerStyle = (descriptionBoxStyle: Setting<'descriptionBoxStyle'>) =>
    this.set({ descriptionBoxStyle });
  setTextInputDefaultValue = (defaultValue: Setting<'defaultValue'>) => this.set({ defaultValue });
  setTailValue = (tailValue: Setting<'tailValue'>) => this.set({ tailValue });
  setMultiline = (multiline: boolean) => this.set({ multiline });
  setTextInputStyle = (inputStyle: Setting<'inputStyle'>) => this.set({ inputStyle });
  /** For further properties; other setters have priority. */
  setTextInputProps = (inputProps: TextInputProps) =>
    this.set({ inputProps: { ...inputProps, ...this.settings.inputProps } });
  setTextInputPlaceholder = (placeholder: string) => this.setInput({ placeholder });
  setReturnKeyType = (returnKeyType: TextInputProps['returnKeyType']) =>
    this.setInput({ returnKeyType });
  setAutoCapitalize = (autoCapitalize: TextInputProps['autoCapitalize']) =>
    this.setInput({ autoCapitalize });
  setKeyboardType = (keyboardType: TextInputProps['keyboardType']) =>
    this.setInput({ keyboardType });
  setMaxTextLength = (maxLength: number) => this.setInput({ maxLength });
  /**
   * Builds the buttons from this list alone and drops those added earlier, while `addAction`
   * starts from the current ones.
   */
  addActions = (actions: readonly TextAction[]) => this.set({ actions: pairOf(actions) });
  addAction = (action: TextAction | readonly TextAction[]) =>
    this.set({ actions: withAction(action, this.settings.actions) });
  /**
   * Takes the place of the button row: if "Send" was added with `addAction` and "Go" here, only
   * "Go" is drawn.
   */
  addSingleAction = (singleAction: TextAction) => this.set({ singleAction });
  setKeyboardFocus = (keyboardFocus: boolean) => this.set({ keyboardFocus });
  setCloseButton = (closeButton: boolean) => this.set({ closeButton });
  /**
   * OLTextDialog calls this from its close button only, so it needs `setCloseButton(true)` to be
   * heard there.
   */
  addCloseButtonAction = (onClose: Setting<'onClose'>) => this.set({ onClose });

  show(): this {
    // The field is not there as soon as this returns; tests wait for `OPENING_MS` before they look
    // for it.
    return this.openSoon();
  }

  protected override words() {
    // Either one may be undefined, as neither has to be set.
    return [this.settings.header, this.settings.description];
  }

  protected open() {
    const { settings } = this;
    // The two belong together: `dismiss` goes to the component for its buttons, `onClosed` to the
    // navigator.
    const { dismiss, onClosed } = this.closing();
    return this.navigator.showLightBox({
      screen: 'views.OLTextDialog',
      passProps: { ...settings, dismiss },
      label: settings.header,
      style: { backgroundBlur: 'none', tapBackgroundToDismiss: settings.cancelable },
      onClosed,
    });
  }
}
