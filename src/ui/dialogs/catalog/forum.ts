/*
 * Builds the dialogs around forum posts. Most pass fixed texts to `openDialog`; the reason for a
 * blocked post comes from the caller instead. The message to all readers needs a text field and
 * therefore uses `TextDialogBuilder`, which gives the typed text to `send`. Handlers are passed in
 * by the caller, so nothing here posts or loads anything itself.
 */
import { getTheme } from '@/core/Theme';
import {
  DuplicateHashTagBtn,
  ForumCreateBlockHintBtn,
  ForumCreateHintBtn,
} from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { TextDialogBuilder } from '../TextDialogBuilder';
import { DialogName } from './DialogName';
import { type Action, listed, nothing, openDialog } from './openDialog';

/** Writing and reading posts. */
export const forum = {
  // The second argument is accepted but not used. The button has no handler, so agreeing isn't
  // reported to the caller.
  forumCreateHintDialog: (navigator: Navigator, _options?: object) =>
    openDialog(navigator, {
      name: DialogName.ForumCreateHint,
      title: Strings.dialogTemplates_forumCreateHintRule,
      message: Strings.dialogTemplates_forumCreateHintDesc,
      messageStyle: listed,
      actions: [
        {
          text: Strings.dialogTemplates_forumCreateHintAgree,
          buttonName: ForumCreateHintBtn.Confirm,
        },
      ],
    }),

  // Both defaults are needed: one allows a call with the navigator alone, the other an object
  // without `callback`.
  duplicateHashTagDialog: (
    navigator: Navigator,
    { callback = nothing }: { callback?: Action } = {},
  ) =>
    openDialog(navigator, {
      name: DialogName.DuplicateHashTag,
      title: Strings.dialogTemplates_forumDuplicate,
      message: Strings.dialogTemplates_forumDuplicateDesc,
      actions: [
        {
          text: Strings.rematchBar_confirm,
          buttonName: DuplicateHashTagBtn.Confirm,
          onPress: callback,
        },
      ],
    }),

  // `reason` is shown as it comes, under a fixed title, so the caller must pass text that is ready
  // to be read.
  forumCreateBlockHint: (navigator: Navigator, reason: string) =>
    openDialog(navigator, {
      name: DialogName.ForumCreateBlockHint,
      title: Strings.dialogTemplates_forumCreateBlockHint,
      message: reason,
      actions: [{ text: Strings.likeTabs_close, buttonName: ForumCreateBlockHintBtn.Confirm }],
    }),

  /** A message to every reader of the forum. `text` is the initial value, and `write` hears what becomes of it. */
  broadcastDialog(
    navigator: Navigator,
    send: (text: string) => void = nothing,
    text?: string,
    write?: (text: string) => void,
  ) {
    // Read when the dialog opens, not when the module loads.
    const { solid, space } = getTheme();
    // Header and description share the same blue, so they look like one block above the field. The
    // text is limited to 50 characters. In the send action `text` is what has been typed; it hides
    // the parameter of the same name, which is only the initial value.
    return new TextDialogBuilder(navigator)
      .setHeader(Strings.broadcastDialog_title)
      .setHeaderColor(solid.blue)
      .setHeaderDesc(Strings.broadcastDialog_desc)
      .setDescContainerStyle({ backgroundColor: solid.blue, paddingTop: 0, paddingBottom: space.l })
      .setDescStyle({ color: 'white' })
      .setTextInputPlaceholder(Strings.broadcastDialog_placeholder)
      .setTextInputDefaultValue(text)
      .setTextInputProps({ onChangeText: write })
      .setMaxTextLength(50)
      .setReturnKeyType('default')
      .setKeyboardFocus(true)
      .setCloseButton(true)
      .addAction({ text: Strings.send, cantNull: true, onPress: (text) => send(text) })
      .show();
  },

  // Only the second button runs `confirm`. "Leave" has no handler, so a caller that must react to
  // a refusal isn't told by this action.
  confirmAgeInSensitive: (navigator: Navigator, confirm: Action) =>
    openDialog(navigator, {
      name: DialogName.ConfirmAgeInSensitiveDialog,
      title: Strings.forumList_sensitiveComfirmDialog,
      message: Strings.forumList_sensitiveComfirmDialogDesc,
      actions: [
        { text: Strings.leave },
        { text: Strings.forumList_sensitiveComfirmDialogButton, onPress: confirm },
      ],
    }),
};
