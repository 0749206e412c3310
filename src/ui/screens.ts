import type { ScreenLoaders } from '@/platform/navigator/types';
import type { ActionSheetSettings } from './dialogs/ActionSheetBuilder';
import type { DialogSettings } from './dialogs/DialogSettings';
import type { SheetDialogSettings } from './dialogs/SheetDialogBuilder';
import type { TextDialogSettings } from './dialogs/TextDialogBuilder';

interface Closable {
  dismiss: () => void;
}

/** The screens that every feature shares. */
export interface UiScreens {
  'views.OLDialog': Closable & { settings: DialogSettings };
  'views.OLActionSheet': Closable & ActionSheetSettings;
  'views.OLTextDialog': Closable & TextDialogSettings;
  'views.OLSheetDialog': Closable & SheetDialogSettings;
}

export const uiScreens: ScreenLoaders<UiScreens> = {
  'views.OLDialog': () => import('./dialogs/OLDialog'),
  'views.OLActionSheet': () => import('./dialogs/OLActionSheet'),
  'views.OLTextDialog': () => import('./dialogs/OLTextDialog'),
  'views.OLSheetDialog': () => import('./dialogs/OLSheetDialog'),
};
