/*
 * Builds the icon, label and action for each tool that toolsFor can name; a rule added there
 * without an entry here fails to type check. The record reflects the room at the moment of the
 * call: the labels of seats and earMonitor are read once, so a menu has to call actionsIn again
 * after either changes.
 */
import { quietly } from '@/core/quietly';
import { settings } from '@/core/settings';
import { Strings } from '@/i18n/Strings';
import { CallEngine } from '@/media/calling/CallEngine';
import type { GlyphName } from '@/ui/IconSelection';
import type { LiveRoom } from '../../room/Room';
import { goToUserDecorate } from '../openDecorations';
import type { Tool } from './toolsFor';

/**
 * An action takes no arguments and returns nothing, so the menu can't wait for its outcome.
 */
interface Action {
  icon: GlyphName;
  text: string;
  run: () => void;
}

/** The present label and action of each tool. */
export const actionsIn = (room: LiveRoom): Record<Tool, Action> => {
  const { seats, earMonitor, messages, pictures, sharing, about, navigator, panels } = room;
  // Label and action share this reading. With the feature on, the label offers to disable it and a
  // press sends false; a record kept past that change would send false again instead of toggling.
  const { onAirFeature } = seats.get();
  return {
    faceFilter: {
      icon: 'icon_effect',
      text: Strings.angelRadioView_faceFilterPanelButtonName,
      run: () => panels.showPanel('faceFilter', {}),
    },
    camera: {
      icon: 'icon_video',
      text: Strings.angelRadioView_switchCamera,
      run: () => quietly(CallEngine.sharedInstance().switchVideoCamera),
    },
    pk: {
      icon: 'icon_target',
      text: Strings.angelRadioView_pk,
      run: () => panels.showPanel('pkMenu', {}),
    },
    seats: {
      icon: 'icon_hello',
      text: onAirFeature ? Strings.angelRadioView_disableOnMic : Strings.angelRadioView_enableOnMic,
      run: () => void seats.setOnAirFeature(!onAirFeature),
    },
    barred: {
      icon: 'icon_comment',
      text: Strings.liveStream_blockList,
      // The room's history id is read at the press, not when the menu is built.
      run: () =>
        navigator.push({
          screen: 'views.LiveStreamCommentBlockList',
          title: Strings.liveStream_blockList,
          passProps: { roomId: about.get().roomHistoryId },
        }),
    },
    store: {
      icon: 'icon_can',
      text: Strings.angelRadioView_sendTopupLink,
      run: () => void messages.say({ type: 'store_message', text: settings.WEB_STORE_URL }),
    },
    earMonitor: {
      icon: 'icon_audio',
      text: earMonitor.get().isOn
        ? Strings.angelRadioView_disabledInEarMonitoring
        : Strings.angelRadioView_enabledInEarMonitoring,
      run: earMonitor.toggle,
    },
    decorations: {
      icon: 'icon_crown',
      text: Strings.userDecorate_myDecoration,
      run: () => goToUserDecorate(navigator),
    },
    picture: {
      icon: 'icon_image',
      text: Strings.angelRadioVideoView_sendPicture,
      run: pictures.choose,
    },
    share: {
      icon: 'icon_share',
      text: Strings.liveStreamSettingShare,
      run: () => void sharing.share(),
    },
  };
};
