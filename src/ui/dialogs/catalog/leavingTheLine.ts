/*
 * Asks the member to confirm steps that would end a running search, and tells them on their return
 * when one has ended. Each method passes a set of texts and buttons to openDialog. In the
 * warnings, the button for staying has no onPress and so runs no code of its own, while the other
 * button runs the action given by the caller or, for the waiting room, leaves by the navigator.
 */
import { LeaveSeekingBtn, LeaveSeekingStreamVersionBtn } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { DialogName } from './DialogName';
import { type Action, nothing, openDialog } from './openDialog';

/** Warnings before actions that end the search for a partner. */
export const leavingTheLine = {
  // The default stands before a required parameter, so a caller without an action must pass
  // undefined explicitly; null would not select the default.
  leaveSeekingDialog: (go: Action = nothing, navigator: Navigator) =>
    openDialog(navigator, {
      name: DialogName.LeaveSeeking,
      title: Strings.leaveSeekingDailog_title,
      message: Strings.leaveSeekingDailog_desc,
      actions: [
        { text: Strings.leaveSeekingDailog_continue, buttonName: LeaveSeekingBtn.Continue },
        {
          text: Strings.leaveSeekingDailog_callStar,
          buttonName: LeaveSeekingBtn.CallStar,
          onPress: go,
        },
      ],
    }),

  // The leaving button comes first here, whereas leaveSeekingDialog puts the continuing one first,
  // so the buttons of the two cannot be matched by position.
  leaveSeekingAndroid: (leave: Action = nothing, navigator: Navigator) =>
    openDialog(navigator, {
      name: DialogName.LeaveSeekingAndroid,
      title: Strings.leaveSeekingDailog_title,
      message: Strings.leaveSeekingDailogAndroid_desc,
      actions: [
        {
          text: Strings.leaveSeekingDailogAndroid_leave,
          buttonName: LeaveSeekingBtn.Leave,
          tone: 'danger',
          onPress: leave,
        },
        { text: Strings.leaveSeekingDailogAndroid_contine, buttonName: LeaveSeekingBtn.Continue },
      ],
    }),

  /** Shown when the member returns. `canWaitInBackground` adds how to keep the place next time. */
  leaveSeekingBackground: (navigator: Navigator, canWaitInBackground = true) =>
    openDialog(navigator, {
      name: DialogName.LeaveSeekingBackground,
      title: Strings.leaveSeekingDailogBackground_title,
      message: canWaitInBackground ? Strings.leaveSeekingDailogBackground_desc : undefined,
      actions: [{ text: Strings.ok, buttonName: LeaveSeekingBtn.Ok }],
    }),

  leaveSeekingStreamVersionDialog: (startLive: Action = nothing, navigator: Navigator) =>
    openDialog(navigator, {
      name: DialogName.LeaveSeekingStreamVersion,
      title: Strings.leaveSeekingDailog_title,
      message: Strings.liveTabView_leaveSeekingDailog_desc,
      actions: [
        {
          text: Strings.leaveSeekingDailog_continue,
          buttonName: LeaveSeekingStreamVersionBtn.Continue,
        },
        {
          text: Strings.startLive,
          buttonName: LeaveSeekingStreamVersionBtn.StartLive,
          onPress: startLive,
        },
      ],
    }),

  // Takes no action from the caller: leaving goes back to the first screen of the stack. Being
  // cancelable, it can also be dismissed without choosing.
  leaveRandomTextWaitingRoomWarningDialog: (navigator: Navigator) =>
    openDialog(navigator, {
      title: Strings.randomTextDialogTitle,
      message: Strings.randomTextDialogDescription,
      actions: [
        { text: Strings.cancel },
        { text: Strings.randomTextLeave, onPress: () => navigator.popToRoot() },
      ],
      cancelable: true,
    }),
};
