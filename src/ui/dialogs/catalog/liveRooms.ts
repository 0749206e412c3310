/*
 * Builds the dialogs around a live room: starting, restoring and ending a stream, joining or
 * leaving a room, and speaking on air. The methods hold no state; they pair texts with buttons and
 * hand them to openDialog, except the topic prompt, which uses TextDialogBuilder because it needs
 * typed input. Callbacks come from the caller and are started by the button they are attached to.
 * Parameter order differs between methods: some take the navigator first, some last and some
 * inside an object.
 */
import { afterLiveRoom } from '@/core/session/liveRoom';
import { StreamingCreateHintBtn } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { ImageAssets } from '../../images';
import { TextDialogBuilder } from '../TextDialogBuilder';
import { DialogName } from './DialogName';
import { type Action, listed, nothing, openDialog } from './openDialog';

/** Going live, joining and leaving. */
export const liveRooms = {
  // _options is accepted but not read, so nothing a caller puts there changes the dialog.
  steamingCreateHintDialog: (navigator: Navigator, _options?: object) =>
    openDialog(navigator, {
      name: DialogName.StreamingCreateHint,
      title: Strings.firstMatchHintView_title,
      message: Strings.dialogTemplates_streamCreateHintDesc,
      messageStyle: listed,
      actions: [
        {
          text: Strings.dialogTemplates_forumCreateHintAgree,
          buttonName: StreamingCreateHintBtn.Confirm,
        },
      ],
    }),

  /**
   * The last stream was interrupted; `type` says whether the member was its host or had a seat, or whether they are about
   * to end it by a new one.
   */
  restoreBroadcastingDialog: ({
    navigator,
    restoreAction = nothing,
    cancelAction = nothing,
    type = 'streamer',
  }: {
    navigator: Navigator;
    restoreAction?: Action;
    cancelAction?: Action;
    /**
     * Selects only the title; the message and buttons are the same for the three values. With
     * new_stream, for example, the title is Strings.lastStreamRuns. A new value needs its own
     * entry in the table below, or the title would be undefined.
     */
    type?: 'streamer' | 'on_mic_user' | 'new_stream';
  }) =>
    openDialog(navigator, {
      name: DialogName.RestoreBroadcasting,
      title: {
        streamer: Strings.dialogTemplates_restoreBroadcastingTitle,
        on_mic_user: Strings.dialogTemplates_restoreBroadcastingTitleOnMicUser,
        new_stream: Strings.lastStreamRuns,
      }[type],
      message: Strings.dialogTemplates_restoreBroadcastingDesc,
      actions: [
        { text: Strings.no, onPress: cancelAction },
        { text: Strings.yes, onPress: restoreAction },
      ],
    }),

  // The title and the danger button share one string, so changing its translation alters both.
  // Only that button runs end.
  streamerDestroyRoom: (navigator: Navigator, end: Action) =>
    openDialog(navigator, {
      name: DialogName.DestroyRoom,
      title: Strings.angelRadioView_streamerDestroyRoom,
      message: Strings.angelRadioView_streamerDestroyRoomDesc,
      actions: [
        { text: Strings.cancel },
        { text: Strings.angelRadioView_streamerDestroyRoom, tone: 'danger', onPress: end },
      ],
    }),

  // The danger button comes first here, unlike in the other dialogs of this group that have one,
  // so position does not tell which button acts.
  stopLiveBackgroundMusic: (navigator: Navigator, stop: Action) =>
    openDialog(navigator, {
      name: 'stopLiveBackgroundMusic',
      title: Strings.angelRadioView_firstStopBgmTitle,
      message: Strings.angelRadioView_firstStopBgmDesc,
      actions: [
        { text: Strings.angelRadioView_firstStopBgmConfirm, tone: 'danger', onPress: stop },
        { text: Strings.angelRadioView_firstStopBgmContinue },
      ],
    }),

  // The limit of 20 is also written into the placeholder text, so the two must change together.
  // start gets only the typed topic, not anything else the dialog may pass to its action. The
  // close button runs close and not start.
  hostRadioStartDailog: (start: (topic: string) => void, close: Action, navigator: Navigator) =>
    new TextDialogBuilder(navigator)
      .setHeader('設定話題')
      .setHeaderDesc('直播過程請遵守聊天守則')
      .setTextInputPlaceholder('今天想跟大家聊什麼？（最多20字）')
      .setMaxTextLength(20)
      .setTextInputStyle({ minHeight: 56 })
      .setReturnKeyType('default')
      .setKeyboardFocus(true)
      .setCloseButton(true)
      .addCloseButtonAction(close)
      .addSingleAction({ text: '開始', onPress: (topic) => start(topic) })
      .show(),

  createLiveRoomFail: (navigator: Navigator) =>
    openDialog(navigator, {
      name: DialogName.CreateLiveRoomFail,
      title: Strings.liveTabView_liveCreateFail,
      message: Strings.liveTabView_liveCreateFailDesc,
      actions: [{ text: Strings.matchHangupHint_understand }],
      cancelable: true,
    }),

  // done hangs on the one button, and cancelable is not set, unlike in createLiveRoomFail, where
  // closing has no action attached.
  radioEndedDialog: (done: Action, navigator: Navigator) =>
    openDialog(navigator, {
      name: 'RadioEndedDialog',
      title: Strings.radioEndDialog_title,
      message: Strings.radioEndDialog_desc,
      actions: [{ text: Strings.overView_confirmCTA, onPress: done }],
    }),

  /** Running `goOn` leaves the minimized room. */
  leaveRadioRoomDialog: (navigator: Navigator, title: string, message: string, goOn: Action) =>
    openDialog(navigator, {
      name: DialogName.LeaveRadioRoomDialog,
      title,
      message,
      actions: [
        { text: Strings.cancel },
        {
          text: Strings.leave,
          tone: 'danger',
          // goOn is handed to afterLiveRoom and not called here, so that function decides when the
          // next step starts. The cancel button has no action, so goOn is then dropped.
          onPress: () => afterLiveRoom(goOn),
        },
      ],
      cancelable: true,
    }),

  cannotJoinRadioDialog: (navigator: Navigator) =>
    openDialog(navigator, {
      name: 'cannotJoinRadioDialog',
      title: Strings.callingView_cannotJoinRadio,
      message: Strings.callingView_cannotJoinRadioDuringCall,
      actions: [{ text: Strings.confirm }],
    }),

  // Both actions default to nothing, so either can be left out and its button still works as a
  // plain answer. The default applies to undefined, not to null.
  streamEndedDialog: ({
    navigator,
    goProfile = nothing,
    goLiveTab = nothing,
  }: {
    navigator: Navigator;
    goProfile?: Action;
    goLiveTab?: Action;
  }) =>
    openDialog(navigator, {
      name: 'streamEndedDialog',
      title: Strings.mainview_livestreamEndedTitle,
      message: Strings.mainview_livestreamEndedDesc,
      actions: [
        { text: Strings.mainview_followStreamer, onPress: goProfile },
        { text: Strings.mainview_goOtherLivestream, onPress: goLiveTab },
      ],
    }),

  /** Leaving the room cancels the member's request to speak. */
  onAirLeaveHint: ({
    navigator,
    cancelAction = nothing,
  }: {
    navigator: Navigator;
    /**
     * Belongs to the danger button, which withdraws the request; the button labelled cancel has no
     * action and so keeps it.
     */
    cancelAction?: Action;
  }) =>
    openDialog(navigator, {
      name: DialogName.OnAirLeaveHint,
      title: Strings.dialogTemplates_cancelOnMicTitle,
      message: Strings.dialogTemplates_cancelOnMicDesc,
      actions: [
        { text: Strings.cancel },
        { text: Strings.dialogTemplates_cancelOnMic, tone: 'danger', onPress: cancelAction },
      ],
    }),

  confirmDisabledOnAirDialog: ({
    navigator,
    callback,
    title,
  }: {
    navigator: Navigator;
    callback: Action;
    /**
     * Shown as the message; the dialog itself is given no title.
     */
    title: string;
  }) =>
    openDialog(navigator, {
      name: 'confirmDisabledOnAirDialog',
      message: title,
      actions: [{ text: Strings.cancel }, { text: Strings.confirm, onPress: callback }],
    }),

  showTopicDialog: (navigator: Navigator, topic: string) =>
    openDialog(navigator, {
      name: 'showTopicDialog',
      message: topic,
      actions: [{ text: Strings.likeTabs_close }],
    }),

  showRadioLikesButtonTutorial: (navigator: Navigator) =>
    openDialog(navigator, {
      name: 'showRadioLikesButtonTutorial',
      headerIcon: ImageAssets.img_dialog_popupLike,
      title: Strings.showRadioLikesButtonTutorial_title,
      message: Strings.showRadioLikesButtonTutorial_desc,
      singleAction: { text: Strings.got_it },
    }),
};
