import { ApiClient } from '@/api/ApiClient';
import type { Shown } from '@/api/replies';
import { createStore } from '@/core/createStore';
import { payOnce, TooFewCans } from '@/core/payOnce';
import { isJALanguage, isZHLanguage } from '@/core/session/languages';
import { updateUserCoin } from '@/core/session/member';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { PurchaseController } from '@/purchase/PurchaseController';
import { createMemory } from '@/realtime/createMemory';
import { FirebaseManager } from '@/realtime/FirebaseManager';
import {
  liveMessages,
  type MemberMessage,
  type MessageType,
  maySend,
  type SaidMessage,
} from '@/realtime/liveMessages';
import type { RealTimeMessage } from '@/realtime/RealTimeMessage';
import type { Speaker } from '@/realtime/Speaker';
import { Alerts } from '@/ui/dialogs/Alerts';
import { ignoringNull, type LiveRoom } from '../room/Room';
import type { RoomMessage } from './ChatLine';
import { checkHasDirtyWord } from './restrictedWords';
import { createBarred } from './state/createBarred';
import { createLines } from './state/createLines';
import { read } from './state/receive';
import { senderBlock } from './state/senderBlock';

declare module '../room/Room' {
  interface RoomParts {
    messages: ReturnType<typeof createMessages>;
  }
}

const JOIN_MS = 3_000;

type React = (message: RoomMessage) => void;
type Outgoing<T = MemberMessage> = Omit<RealTimeMessage, 'type' | 'user' | 'room_id'> & { type: T };

const database = FirebaseManager.sharedInstance();

/** The room's conversation: its lines, who may write, and the listeners for each kind of message. */
export function createMessages(room: LiveRoom) {
  const { lines, show, showBefore, append, keepOnly } = createLines(room);
  const { isShown, ...hiding } = createBarred(room);
  const { barred, isHidden, amBarred, onHidden } = hiding;
  /** The number of the member's own lines. */
  const ownCount = createStore(0);
  const counters = new Map<MessageType, React[]>();
  const players = new Map<MessageType, React[]>();
  const isNew = createMemory();
  let decorations: Partial<Speaker> = {};
  let donatorsRanking = 0;
  let hasFollowed = false;

  const tell = (to: Map<MessageType, React[]>, message: RoomMessage) => {
    for (const react of to.get(message.type) ?? []) react(message);
  };
  const on = (to: Map<MessageType, React[]>) => (type: MessageType, react: React) =>
    void to.set(type, [...(to.get(type) ?? []), react]);

  const receiver = () => ({
    id: session.user?.id,
    name: session.user?.name,
    roomHistoryId: room.about.get().roomHistoryId,
    hostId: room.host.id,
    blocked: barred.get().hidden.blocked,
  });

  const readNew = (sent: RealTimeMessage) =>
    isNew(sent.messageUUID) ? read(sent, receiver()) : undefined;

  function receive(sent: RealTimeMessage) {
    const message = readNew(sent);
    if (!message) return;
    tell(counters, message);
    if (!isShown(message)) return;
    if (liveMessages[message.type].line === 'now') append(message);
    tell(players, message);
  }

  /** Shows earlier messages, for which no listeners run. */
  function replay(history: readonly RealTimeMessage[]) {
    const before = history.flatMap((sent) => {
      // The history comes from the service.
      const message = readNew({ ...sent, isRoleback: true, fromService: true });
      const isLine = message && liveMessages[message.type].line !== 'never';
      return isLine && isShown(message) ? [message] : [];
    });
    showBefore(before);
  }

  const payload = () => ({
    room_id: room.about.get().roomHistoryId,
    user: senderBlock(decorations, donatorsRanking),
  });
  const isAllowed = (type: MemberMessage) =>
    maySend(liveMessages[type], {
      leads: room.isHost || Boolean(session.user?.isAdmin),
      isBarred: amBarred(),
    });
  /** Sends to the others in the room, or once it has opened. */
  function send(message: Outgoing): void {
    const tell = () => {
      if (isAllowed(message.type)) void database.sendRealTimeMessage({ ...payload(), ...message });
    };
    if (room.about.get().phase === 'entering') room.whenOpen(tell);
    else tell();
  }

  /** Whether the member may say it. Barred members get an alert. */
  function maySay(type: MemberMessage): boolean {
    const isHeard = isAllowed(type);
    if (!isHeard) Alerts.alert('', Strings.liveComment_blockedAlert, Strings.ok);
    return isHeard;
  }
  /**
   * Sends to everybody in the room, and shows it to the member at once. With `isFit` false only the member sees it.
   * Answers whether the field can be emptied.
   */
  function say(message: Outgoing<SaidMessage>, isFit = true): boolean {
    if (!maySay(message.type)) return false;
    if (isFit) send(message);
    if (!room.isOpen) return true;
    const own = { ...message, ...payload() };
    if (liveMessages[message.type].line === 'now') {
      show(own);
      ownCount.set(ownCount.get() + 1);
    }
    tell(players, own);
    return true;
  }
  /** Not sent for members who hide their presence. */
  const tellQuietly = (type: MemberMessage) => {
    if (!session.user?.hideJoinMessage) send({ type });
  };

  onHidden(() => keepOnly((line) => !isHidden(line)));
  room.hear({
    SetRadioManagerMessages: ignoringNull(receive),
    RadioMessageHistory: replay,
    SendBatchMessages: (sent) => {
      const isWelcome = (message: RealTimeMessage): message is RoomMessage =>
        message.type === 'Welcome' && !room.isHost;
      show(...[sent].flat().filter(isWelcome));
    },
    RadioCommentEffect: ignoringNull(({ hideJoinMessage: _, ...worn }) => {
      decorations = { ...decorations, ...(worn as Partial<Speaker>) };
    }),
    RadioRoomIntroMessage: ignoringNull(({ value }) => {
      if (isZHLanguage()) room.about.change({ announcement: value });
    }),
  });
  if (room.isHost) {
    const { angelRadioViewHostIntroMessage: tips, angelRadioViewHostShareStreaming } = Strings;
    const own: [MessageType, string][] = [
      ['IntroMessage', tips],
      ['ShareStreaming', angelRadioViewHostShareStreaming],
      ['ShareStreamingLink', Strings.angelRadioViewHostShareStreamingLink],
    ];
    show(...own.map(([type, text]) => ({ type, text })));
  } else {
    if (room.entry.isNext && isJALanguage())
      show({ type: 'IntroMessage', text: Strings.angelRadioViewIntroMessage });
    // The member's decorations are known by then.
    room.whenOpen(() => room.after(JOIN_MS, () => tellQuietly('join')));
  }

  return {
    lines,
    ownCount,
    ...hiding,

    /** For the app's own messages, and for those that become lines later. */
    append: (message: RoomMessage) => void (isHidden(message) || append(message)),
    /** Removes a line only the member has seen. */
    withdraw: (timeStamp: number) => keepOnly((line) => line.timeStamp !== timeStamp),
    /** Runs for each message of a kind, also from hidden senders. */
    count: on(counters),
    /** Runs for each message of a kind that the member may see. */
    play: on(players),

    payload,
    send,
    maySay,
    say,
    setDonatorsRanking(place: number) {
      donatorsRanking = place;
    },
    sendTextMessage: (text: string) => say({ type: 'message', text }, !checkHasDirtyWord(text)),
    sendLikeThis: () => tellQuietly('like_this'),
    sendFollowMessage(): void {
      if (hasFollowed) return;
      hasFollowed = true;
      send({ type: 'follow' });
    },

    /** Costs cans. It flies as soon as it is paid. */
    async sendBulletComments(
      bullet: Record<string, unknown> & { message: string },
      cans?: number,
    ): Promise<void> {
      if (!maySay('BulletComment')) return;
      if (checkHasDirtyWord(bullet.message)) {
        Alerts.alert('', Strings.angelRadioView_disallowDirtyWord, Strings.ok);
        return;
      }
      const room_history_id = room.about.get().roomHistoryId ?? '';
      function fly({ coin, payment }: Shown & { coin?: number }) {
        if (coin !== undefined) updateUserCoin(coin);
        say({ ...bullet, type: 'BulletComment', payment });
      }
      try {
        const { sendBulletComment } = ApiClient.sharedInstance();
        // The room has one field: other words correct those whose answer was lost.
        const terms = { cans, which: room_history_id, arrive: fly };
        fly(await payOnce(sendBulletComment, [{ ...bullet, room_history_id }], terms));
      } catch (error) {
        if (error instanceof TooFewCans) void new PurchaseController(room.navigator).showCoin();
        else Alerts.failure(error);
      }
    },
  };
}
