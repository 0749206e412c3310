/*
 * Turns the present state of a live room into the look and the press action of its toolbar
 * buttons. Hooks read small parts of the room's stores during render, and the record returned at
 * the end is built from those values. A press either calls a part of the room, such as its seats,
 * video or input, or opens a panel by name. The gift button is the one that changes its whole
 * meaning with the state.
 */
import { session } from '@/core/session/state';
import { LiveGamePanelBtn, OrlemLiveViewBtn } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import { ImageAssets } from '@/ui/images';
import { useStock } from '../../gifts/stock';
import { useButtonReport } from '../../room/useButtonReport';
import { useRoom } from '../../room/useRoom';
import { onAirType } from '../../seats/seating';
import type { Tool } from '../components/ToolButton';
import type { Control } from './controlsFor';
import { sendFreeGift } from './freeGift';

/**
 * The record below must have an entry for each of these names, so a new control that isn't
 * excluded here fails to compile until it gets its tool.
 */
export type ToolName = Exclude<Control, 'field' | 'bullet' | 'send'>;

/** The present label and action of each tool. */
export function useTools(): Record<ToolName, Tool> {
  const room = useRoom();
  const { isHost, seats, panels, video, input, sharing, reminders, pk, music } = room;
  const report = useButtonReport();
  // The hand tool follows `part`: 'asks' lights it and changes its label, while the press stays
  // the same function in both states.
  const { onAir, part } = seats.use();
  const own = seats.own();
  const isOpen = room.about.usePart(({ phase }) => phase === 'open');
  const hasLink = room.about.usePart(({ copyLink }) => Boolean(copyLink));
  const hostIsMute = room.about.usePart(({ isStreamerMute }) => isStreamerMute);
  const isOnlyVideo = video.usePart(({ showOnlyVideoView }) => showOnlyVideoView);
  const isOnPK = pk.usePart(({ contest }) => contest !== undefined);
  // Either source is enough: a track that is published, or music played from the phone.
  const hasMusic = music.usePart(
    ({ musicPlaying, playingFromPhoneSource }) =>
      Boolean(musicPlaying?.publish) || playingFromPhoneSource,
  );
  // Hosts have their mute state in the room, others in their own seat. A member without a seat
  // counts as not muted.
  const isMuted = isHost ? hostIsMute : own?.type === onAirType.Mute;
  // One raised hand is enough. The viewers tool shows it as news to hosts only.
  const asks = Object.values(onAir).some(({ type }) => type === onAirType.RaiseHand);
  useStock();
  const isBirthday = room.entry.birthday && Boolean(session.config?.streamer_birthday_badge);
  const { freeGift } = session;

  function openGifts() {
    report(OrlemLiveViewBtn.ClickLiveGiftPanel);
    reminders.dismissGiftHint();
    // On the host's birthday the first page opens instead of the room's event.
    panels.showPanel('gift', isBirthday ? { tab: '' } : {});
  }
  // With a free gift at hand, a press sends it at once and no panel opens. During a contest the
  // button opens the gift panel even if there is a free gift.
  const gift: Tool =
    freeGift && !isOnPK
      ? {
          label: Strings.angelRadioView_freeGiftHint,
          image: { uri: freeGift.image },
          press: () => void sendFreeGift(room),
        }
      : {
          label: Strings.liveComment_giftToHost,
          image: ImageAssets.icon_graphic_gift,
          press: openGifts,
        };
  return {
    gift,
    mute: {
      label: Strings.matchView_mute,
      icon: isMuted ? 'icon_mic_off' : 'icon_mic',
      isOn: isMuted,
      disabled: !isOpen,
      // Asks for the opposite of the state that this render has shown.
      press: () => seats.setMute(!isMuted),
    },
    music: {
      label: Strings.angelRadioView_musicPanelTitle,
      icon: 'icon_music',
      isOn: hasMusic,
      press() {
        music.dismissAutoPlayHint();
        panels.showPanel('music', {});
      },
    },
    emoji: {
      label: Strings.angelRadioView_onAirEmojis,
      image: ImageAssets.icon_fill_emoji,
      press: () => panels.showPanel('emojis', {}),
    },
    lock: {
      label: Strings.onlyVideo,
      image: ImageAssets.icon_lock_view,
      isOn: isOnlyVideo,
      press: () => video.setShowOnlyVideoView(!isOnlyVideo),
    },
    message: {
      label: Strings.liveComment_placeholder,
      icon: 'icon_message',
      press: () => input.change({ isTyping: true }),
    },
    settings: {
      label: Strings.setting,
      icon: 'icon_setting',
      press: () => panels.showPanel('tools', {}),
    },
    viewers: {
      label: Strings.angelRadioView_viewerListTitle,
      icon: 'icon_contact',
      hasNews: isHost && asks,
      press: () => panels.showPanel('viewers', {}),
    },
    hand: {
      label:
        part === 'asks'
          ? Strings.angelRadioView_kickUserOutButton
          : Strings.angelRadioView_userOnMicButton,
      icon: 'icon_hello',
      isLit: part === 'asks',
      disabled: !isOpen,
      press: seats.switchOnAirType,
    },
    game: {
      label: Strings.angelRadioView_panelTitle,
      image: ImageAssets.icon_graphic_game,
      press() {
        report(LiveGamePanelBtn.OpenGamePanel);
        panels.showPanel('games', {});
      },
    },
    share: {
      label: Strings.liveStreamSettingShare,
      icon: 'icon_share',
      disabled: !hasLink,
      press: () => void sharing.share(),
    },
  };
}
