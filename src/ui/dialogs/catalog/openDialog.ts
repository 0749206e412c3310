import { getTheme } from '@/core/Theme';
import { lineStart } from '@/platform/lang';
import type { Navigator } from '@/platform/navigator/types';
import type { DialogAction } from '../DialogAction';
import { DialogBuilder } from '../DialogBuilder';
import type { DialogSettings } from '../DialogSettings';

export type Action = () => void;
/** The default action. */
export const nothing: Action = () => {};
/** In a list, a missing second button is the OK button. */
export type Actions = readonly DialogAction[];

/** Opens a dialog of the catalog. The returned builder can close it, or report that it was replaced. */
export const openDialog = (navigator: Navigator, settings: DialogSettings): DialogBuilder =>
  new DialogBuilder(navigator, settings).show();

/** For messages of several lines, such as rules: aligned at the start, in the full width. */
export const listed: DialogSettings['messageStyle'] = {
  textAlign: lineStart() ?? 'auto',
  ...({ textWrap: 'wrap' } as object),
};

/** The title of dialogs that others have caused, such as a match or a call. */
export const blueTitle: DialogSettings = {
  titleBoxStyle: { backgroundColor: getTheme().solid.blue },
};
