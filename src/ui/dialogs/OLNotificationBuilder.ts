import { ModelMapper } from '@/models/ModelMapper';
import { Room } from '@/models/Room';
import { isOnVideo, type RoomCall } from '@/models/RoomCall';
import { User } from '@/models/User';
import { dismissSafari } from '@/platform/browserSheet';
import type { Navigator } from '@/platform/navigator/types';
import { isIOS } from '@/platform/os';
import type { ChatNews } from '@/realtime/match/events';
import { NotiType } from './NotiType';

type Action = () => void;

/** A notice's content. Each of its presses closes it. */
export interface NoticeContent {
  type: NotiType;
  message?: string;
  /** The subject of the notice. */
  user?: User;
  /** A partner from the random text chat who is still anonymous. */
  isLocked?: boolean;
  press: Action;
  /** The action of the green button. */
  accept?: Action;
  /** Answering turns the camera on. */
  isVideo?: boolean;
}

const plain = { success: NotiType.Default, dangerous: NotiType.Error } as const;

const SECONDS = 60;

/** Stops the ringing call without declining it. */
let stopRinging: Action = () => {};

/**
 * Builds a notice at the upper edge: a success, an error, a message or a call. A new one replaces the previous one,
 * except for a call, which stays until it is answered, declined or over.
 */
export class OLNotificationBuilder {
  private content: Omit<NoticeContent, 'press'> = { type: NotiType.Default };
  private seconds = SECONDS;
  private open?: Action;
  private decline?: Action;
  private close?: Action;

  constructor(private readonly navigator: Navigator) {}

  private set(content: Partial<NoticeContent>): this {
    Object.assign(this.content, content);
    return this;
  }

  setType = (type: NotiType | keyof typeof plain) =>
    this.set({ type: typeof type === 'string' ? plain[type] : type });
  setMessage = (message: string) => this.set({ message });

  setDuration(seconds: number): this {
    this.seconds = seconds;
    return this;
  }

  /** `decline` also runs after a timeout. */
  setRoomCallActions(call: RoomCall, open: Action, accept: Action, decline: Action): this {
    this.open = open;
    this.decline = decline;
    return this.set({ user: call.other, accept, isVideo: isOnVideo(call) });
  }

  setChatRoomActions({ user, message, ...room }: Partial<ChatNews>, open: Action): this {
    this.open = open;
    const isLocked =
      room.is_random_text_room && room.room_state === Room.RandomTextChatRoomState.Locked;
    return this.set({ user: ModelMapper(user, User) ?? undefined, message, isLocked });
  }

  /** For a missed call that the member could have answered only with a membership. */
  setStarMissedCallActions(
    { user, message }: Partial<ChatNews>,
    open: Action,
    purchase: Action,
  ): this {
    this.open = open;
    return this.set({ user: ModelMapper(user, User) ?? undefined, message, accept: purchase });
  }

  show(): this {
    const { content, open, decline } = this;
    const isCall = content.type === NotiType.Call;
    let isAnswered = false;
    const answer = (action?: Action) => () => {
      if (isAnswered) return;
      isAnswered = true;
      this.dismiss();
      action?.();
    };
    // An iPhone's browser sheet would cover it.
    if (isIOS) dismissSafari();
    this.close = this.navigator.showInAppNotification({
      screen: 'views.OLNotification',
      passProps: {
        ...content,
        press: answer(open),
        accept: content.accept && answer(content.accept),
      },
      position: 'top',
      dismissWithSwipe: true,
      autoDismissTimerSec: this.seconds,
      holdsPlace: isCall,
      // A plain text is about the member's last action, often at the top of the page. A call rings for up to a minute,
      // and the buttons there must stay usable.
      makesRoom: isCall || !content.user,
      onClosed: (how) => {
        if (how === 'closed' && !isAnswered) decline?.();
        isAnswered = true;
      },
    });
    if (isCall) stopRinging = answer();
    return this;
  }

  dismiss(): void {
    this.close?.();
  }

  /** The caller has hung up: closes the notice without declining. */
  static dismissGlobal(): void {
    stopRinging();
  }
}
