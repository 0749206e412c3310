import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { ActionSheetBuilder } from './ActionSheetBuilder';

const white = { color: 'white' };

/** Asks for the reason of a report; the opener adds the reasons. */
export const reasonSheet = (navigator: Navigator) =>
  new ActionSheetBuilder(navigator)
    .setHeaderStyle({ backgroundColor: getTheme().solid.red })
    .setTitle(Strings.hangupResponseAction_chooseFeedbackReason)
    .setTitleStyle(white)
    .setSubTitle(Strings.hangupResponseAction_feedbackDesc)
    .setSubTitleStyle(white);
