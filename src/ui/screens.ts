/*
 * Ties the names of the shared screens to their props and to the functions that load them. The
 * interface states the props for each name and also types the loader table, so a new screen needs
 * an entry in both. The props come in as type imports, which load no screen module.
 */
import type { VoiceRecorderProps } from '@/media/recorder/VoiceRecorder';
import type { ScreenLoaders } from '@/platform/navigator/types';
import type { BrowserProps } from './browser/BrowserView';
import type { ActionSheetSettings } from './dialogs/ActionSheetBuilder';
import type { DialogSettings } from './dialogs/DialogSettings';
import type { SheetDialogSettings } from './dialogs/SheetDialogBuilder';
import type { TextDialogSettings } from './dialogs/TextDialogBuilder';
import { type ButtonScreens, buttonScreens } from './navbar/buttonScreens';
import { type NoticeScreens, noticeScreens } from './notices/noticeScreens';

interface Closable {
  dismiss: () => void;
}

/** The screens that all features share. */
export interface UiScreens extends ButtonScreens, NoticeScreens {
  'views.OLDialog': Closable & { settings: DialogSettings };
  'views.OLActionSheet': Closable & ActionSheetSettings;
  'views.OLTextDialog': Closable & TextDialogSettings;
  'views.OLSheetDialog': Closable & SheetDialogSettings;
  'views.BrowserView': BrowserProps;
  'views.ImageViewer': { previewImageUrl: string };
  'views.VoiceRecorderView': Omit<VoiceRecorderProps, 'navigator'>;
}

/**
 * Each `import()` waits inside a function, so building this table loads none of the seven modules
 * named here. The spreads come last: if one of them held a name from above, its loader would
 * replace that one.
 */
export const uiScreens: ScreenLoaders<UiScreens> = {
  'views.OLDialog': () => import('./dialogs/OLDialog'),
  'views.OLActionSheet': () => import('./dialogs/OLActionSheet'),
  'views.OLTextDialog': () => import('./dialogs/OLTextDialog'),
  'views.OLSheetDialog': () => import('./dialogs/OLSheetDialog'),
  'views.BrowserView': () => import('./browser/BrowserView'),
  'views.ImageViewer': () => import('./ImageViewer'),
  'views.VoiceRecorderView': () => import('@/media/recorder/VoiceRecorder'),
  ...buttonScreens,
  ...noticeScreens,
};
