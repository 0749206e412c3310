/*
 * Gathers dialogs that belong to no single feature, from a free alert to fixed hints. Most go
 * through `openDialog`; the search for a user needs a text field and uses `TextDialogBuilder`.
 * Where callers may give one action or several, `withAction` prepares them first.
 */
import { ProfileErrorHintBtn } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { ImageAssets } from '../../images';
import { type DialogAction, withAction } from '../DialogAction';
import { TextDialogBuilder } from '../TextDialogBuilder';
import { DialogName } from './DialogName';
import { type Actions, openDialog } from './openDialog';

/** Dialogs on no subject. */
export const general = {
  // The navigator comes last here, after the optional-looking `actions`, so a caller without
  // actions has to pass `undefined` to get the empty list. No dialog name is given.
  alert: (
    title: string | undefined,
    message: string | undefined,
    actions: DialogAction | Actions = [],
    navigator: Navigator,
  ) => openDialog(navigator, { title, message, actions: withAction(actions) }),

  acoountSoftBannedDialog: (navigator: Navigator) =>
    openDialog(navigator, {
      name: 'AcoountSoftBannedDialog',
      title: Strings.acoountSoftBannedDialog_title,
      message: Strings.acoountSoftBannedDialog_desc,
      actions: [
        {
          text: Strings.acoountSoftBannedDialog_cta,
          // Leads to the feedback page, with the navigation bar switched on for it.
          onPress: () =>
            navigator.push({
              screen: 'views.FeedbackView',
              navigatorStyle: { navBarHidden: false },
            }),
        },
      ],
    }),

  // The numeric keyboard doesn't change the type: `search` gets the id as text, of 20 characters
  // at most. The texts are written here directly and so don't follow the app's language.
  betaSearchUserDailog: (search: (id: string) => void, navigator: Navigator) =>
    new TextDialogBuilder(navigator)
      .setHeader('搜尋用戶（Beta）')
      .setHeaderDesc('請輸入用戶 ID')
      .setTextInputPlaceholder('用戶 ID')
      .setKeyboardType('numeric')
      .setMaxTextLength(20)
      .setMultiline(false)
      .setReturnKeyType('default')
      .setKeyboardFocus(true)
      .setCloseButton(true)
      .addSingleAction({ text: '搜尋', onPress: (id) => search(id) })
      .show(),

  // The caller supplies the actions; picture and texts are fixed.
  likeIntro: (actions: DialogAction | Actions, navigator: Navigator) =>
    openDialog(navigator, {
      name: DialogName.LikeIntro,
      headerIcon: ImageAssets.img_dialog_like,
      title: Strings.likeTabs_hintTitle,
      message: Strings.likeTabs_hintDesc,
      actions: withAction(actions),
      cancelable: true,
    }),

  // The button carries a name for tracking but no handler, so the caller learns nothing from the
  // press.
  profileErrorHint: (navigator: Navigator) =>
    openDialog(navigator, {
      name: DialogName.ProfileErrorHint,
      title: Strings.dialogTemplates_profileErrorHint,
      message: Strings.dialogTemplates_profileErrorHintDesc,
      actions: [{ text: Strings.rematchBar_confirm, buttonName: ProfileErrorHintBtn.Confirm }],
    }),
};
