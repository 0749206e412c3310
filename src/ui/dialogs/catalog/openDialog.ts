import { getTheme } from '@/core/Theme';
import { lineStart } from '@/platform/lang';
import type { Navigator } from '@/platform/navigator/types';
import type { DialogAction } from '../DialogAction';
import { DialogBuilder } from '../DialogBuilder';
import type { DialogSettings } from '../DialogSettings';

export type Action = () => void;
/** Stands in for an action that the caller left out. */
export const nothing: Action = () => {};
/** For a list, a missing second button is the OK button. */
export type Actions = readonly DialogAction[];

/** Opens a dialog of the catalog. The builder lets the opener close it again, or learn that it was replaced. */
export const openDialog = (navigator: Navigator, settings: DialogSettings): DialogBuilder =>
  new DialogBuilder(navigator, settings).show();

/** For a message of several lines, such as rules: they begin where reading does, and fill their width. */
export const listed: DialogSettings['messageStyle'] = {
  textAlign: lineStart() ?? 'auto',
  ...({ textWrap: 'wrap' } as object),
};

/** The title of a dialog that somebody else has caused: a match, a call. */
export const blueTitle: DialogSettings = {
  titleBoxStyle: { backgroundColor: getTheme().solid.blue },
};
