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

/** What `views.OLNotification` shows; its presses close it. */
export interface NoticeContent {
  type: NotiType;
  message?: string;
  /** Whom the notice is about. */
  user?: User;
  /** Somebody from the random text chat whom the member may not know yet. */
  isLocked?: boolean;
  press: Action;
  /** What the green button does. */
  accept?: Action;
  /** Whoever answers is seen. */
  isVideo?: boolean;
}

const plain = { success: NotiType.Default, dangerous: NotiType.Error } as const;

const SECONDS = 60;

/** The call that rings now: how to stop that without declining it. */
let stopRinging: Action = () => {};

/**
 * Composes a notice at the upper edge: something that went well or badly, a message, a call. A new one takes the
 * place of the one before; only a call keeps its place until it is answered, declined or over.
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

  /** `decline` also runs when nobody answers. */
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

  /** For the call of somebody whom only a membership would have let the member answer. */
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
    // An iPhone's browser sheet lies above everything.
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
      // A plain text speaks of what the member has just done, often of a field at the top of the page. A call rings for
      // a minute, and whoever lets it ring needs the buttons there.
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

  /** The caller has given up: the notice goes, and there is nothing left to decline. */
  static dismissGlobal(): void {
    stopRinging();
  }
}
