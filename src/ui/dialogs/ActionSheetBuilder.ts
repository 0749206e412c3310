import { type ImageSourcePropType, Keyboard, type TextStyle, type ViewStyle } from 'react-native';
import type { Navigator } from '@/platform/navigator/types';
import { OPENING_MS } from './DialogBuilder';

export interface SheetOption {
  text: string;
  icon?: ImageSourcePropType;
  style?: ViewStyle;
  optionStyle?: TextStyle;
  disabled?: boolean;
  /** The name under which a press is reported. */
  buttonName?: string;
}

export interface ActionSheetSettings {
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

type Setting<K extends keyof ActionSheetSettings> = ActionSheetSettings[K];

/** Offers a few actions at the lower edge of the screen, and a way out. */
export class ActionSheetBuilder {
  private readonly settings: ActionSheetSettings = {};
  private cancelable = false;
  private withdraw?: () => void;

  constructor(private readonly navigator: Navigator) {}

  private set(change: ActionSheetSettings): this {
    Object.assign(this.settings, change);
    return this;
  }

  setHeaderVisable = (headerVisible: boolean) => this.set({ headerVisible });
  setHeaderStyle = (headerStyle: Setting<'headerStyle'>) => this.set({ headerStyle });
  setTitle = (title: Setting<'title'>) => this.set({ title });
  setTitleStyle = (titleStyle: Setting<'titleStyle'>) => this.set({ titleStyle });
  setSubTitle = (subTitle: Setting<'subTitle'>) => this.set({ subTitle });
  setSubTitleStyle = (subTitleStyle: Setting<'subTitleStyle'>) => this.set({ subTitleStyle });
  setCancelButtonCallback = (onCancel: Setting<'onCancel'>) => this.set({ onCancel });
  setSelectCallback = (onSelect: Setting<'onSelect'>) => this.set({ onSelect });
  addOptions = (options: readonly SheetOption[] = []) => this.set({ options });
  setOptionStyle = (optionStyle: Setting<'optionStyle'>) => this.set({ optionStyle });

  setCancelable(cancelable: boolean): this {
    this.cancelable = cancelable;
    return this;
  }

  show(): this {
    Keyboard.dismiss();
    const opening = setTimeout(() => this.open(), OPENING_MS);
    this.withdraw = () => clearTimeout(opening);
    return this;
  }

  private open() {
    const { settings, cancelable } = this;
    this.withdraw = this.navigator.showLightBox({
      screen: 'views.OLActionSheet',
      passProps: { ...settings, dismiss: () => this.dismiss() },
      label: settings.title ?? settings.subTitle,
      style: { backgroundBlur: 'none', tapBackgroundToDismiss: cancelable },
      overrideBackPress: !cancelable,
    });
  }

  /** Closes the sheet; no callback runs. */
  dismiss(): void {
    this.withdraw?.();
  }
}
