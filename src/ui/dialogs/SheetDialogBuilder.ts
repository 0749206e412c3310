import type { User } from '@/models/User';
import type { GlyphName } from '../IconSelection';
import { LightBoxBuilder } from './LightBoxBuilder';

/** A row with an action, or a switch. */
type SheetItem = string | { type: 'switch'; onPress: (value: boolean) => void };

export interface SheetDialogSettings {
  cancelable?: boolean;
  /** The subject of the sheet; for the actions, not shown. */
  mate?: User;
  header?: string;
  headerDesc?: string;
  /** Behind white text. */
  headerColor?: string;
  items?: readonly SheetItem[];
  itemIcon?: GlyphName;
  /** By row, beginning with `action0`. */
  actions?: Readonly<Record<`action${number}`, (index: number) => void>>;
  /** For all rows. */
  action?: (index: number) => void;
}

type Setting<K extends keyof SheetDialogSettings> = SheetDialogSettings[K];

/** A sheet with a coloured header, and an action for each row. */
export class SheetDialogBuilder extends LightBoxBuilder<SheetDialogSettings> {
  setMate = (mate: Setting<'mate'>) => this.set({ mate });
  setHeaderColor = (headerColor: Setting<'headerColor'>) => this.set({ headerColor });
  setHeader = (header: Setting<'header'>) => this.set({ header });
  setHeaderDesc = (headerDesc: Setting<'headerDesc'>) => this.set({ headerDesc });
  setItems = (items: Setting<'items'>) => this.set({ items });
  setItemIcon = (itemIcon: Setting<'itemIcon'>) => this.set({ itemIcon });
  setActions = (actions: Setting<'actions'>) => this.set({ actions });
  setAction = (action: Setting<'action'>) => this.set({ action });

  show(): this {
    return this.openNow();
  }

  protected open() {
    const { settings } = this;
    return this.navigator.showLightBox({
      screen: 'views.OLSheetDialog',
      passProps: { ...settings, dismiss: () => this.dismiss() },
      label: settings.header,
      style: { backgroundBlur: 'none', tapBackgroundToDismiss: settings.cancelable },
    });
  }
}
