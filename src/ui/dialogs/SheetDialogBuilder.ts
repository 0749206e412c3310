import type { User } from '@/models/User';
import type { GlyphName } from '../IconSelection';
import { LightBoxBuilder } from './LightBoxBuilder';

/** A row that does something, or one that is on or off. */
type SheetItem = string | { type: 'switch'; onPress: (value: boolean) => void };

export interface SheetDialogSettings {
  cancelable?: boolean;
  /** Whom the sheet is about; it is kept for the actions and not shown. */
  mate?: User;
  header?: string;
  headerDesc?: string;
  /** Under white words. */
  headerColor?: string;
  items?: readonly SheetItem[];
  itemIcon?: GlyphName;
  /** By row: `action0` for the first. */
  actions?: Readonly<Record<`action${number}`, (index: number) => void>>;
  /** For every row. */
  action?: (index: number) => void;
}

type Setting<K extends keyof SheetDialogSettings> = SheetDialogSettings[K];

/** A sheet of rows under a coloured header, one action a row. */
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
