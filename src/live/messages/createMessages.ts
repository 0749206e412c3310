import { ApiClient } from '@/api/ApiClient';
import { createStore } from '@/core/createStore';
import { payOnce } from '@/core/payOnce';
import { sameId } from '@/core/sameId';
import { isJALanguage, isZHLanguage } from '@/core/session/languages';
import { updateUserCoin } from '@/core/session/member';
import { type Id, session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { FirebaseManager } from '@/realtime/FirebaseManager';
import type { RealTimeMessage } from '@/realtime/RealTimeMessage';
import { Alerts } from '@/ui/dialogs/Alerts';
import { filled, type LiveRoom } from '../room/Room';
import type { RoomMessage, Speaker } from './ChatLine';
import { MessageType } from './MessageType';
import { checkHasDirtyWord } from './restrictedWords';
import { createBarred } from './state/createBarred';
import { createLines } from './state/createLines';
import { createMemory, read } from './state/receive';
import { senderBlock } from './state/senderBlock';

declare module '../room/Room' {
  interface RoomParts {
    messages: ReturnType<typeof createMessages>;
  }
}

const JOIN_MS = 3_000;

type React = (message: RoomMessage) => void;
type Outgoing = Omit<RealTimeMessage, 'user' | 'room_id'>;

const database = FirebaseManager.sharedInstance();

/** The conversation of a room: what was said, by whom it may be said, and who else hears of each message. */
export function createMessages(room: LiveRoom) {
  const { lines, show, append, keepOnly } = createLines(room);
  const { barred, isBarred, amBarred } = createBarred(room);
  /** How often the member has said something here. */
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
  });

  const readNew = (sent: RealTimeMessage) =>
    isNew(sent.messageUUID) ? read(sent, receiver()) : undefined;

  function receive(sent: RealTimeMessage) {
    const known = readNew(sent);
    if (!known) return;
    const { message, isLine } = known;
    tell(counters, message);
    if (message.user && isBarred(message.user.id)) return;
    if (isLine) append(message);
    tell(players, message);
  }

  /** What was said before the member came. Nobody counts or plays it again. */
  function replay(history: readonly RealTimeMessage[]) {
    const before = history.flatMap((sent) => {
      // The service has written it down.
      const known = readNew({ ...sent, isRoleback: true, fromService: true });
      const isShown = known?.isLine || known?.message.type === MessageType.Gift;
      return isShown && !isBarred(known.message.user?.id) ? [known.message] : [];
    });
    show(...before);
  }

  const payload = () => ({
    room_id: room.about.get().roomHistoryId,
    user: senderBlock(decorations, donatorsRanking),
  });
  /** What is said while the room still opens is heard as soon as it has. */
  function send(message: Outgoing): void {
    const tell = () =>
      void database.sendRealTimeMessage({ ...payload(), ...message } as RealTimeMessage);
    if (room.about.get().phase === 'entering') room.whenOpen(tell);
    else tell();
  }

  function refuseBarred(): boolean {
    if (amBarred()) Alerts.alert('', Strings.liveComment_blockedAlert, Strings.ok);
    return amBarred();
  }
  /** The member sees their own words at once, and what may not be said is seen by nobody else. */
  function say(type: MessageType, wire: Outgoing, isAllowed = true): boolean {
    if (refuseBarred()) return false;
    if (isAllowed) send(wire);
    show({ ...wire, ...payload(), type });
    ownCount.set(ownCount.get() + 1);
    return true;
  }
  /** What others need not read from somebody who wants to be here unseen. */
  const tellQuietly = (type: string) => {
    if (!amBarred() && !session.user?.hideJoinMessage) send({ type });
  };

  room.hear({
    SetRadioManagerMessages: filled(receive),
    RadioMessageHistory: replay,
    SendBatchMessages: (sent) => {
      const all = [sent].flat().filter(({ type }) => type === MessageType.Welcome && !room.isHost);
      show(...all.map((message) => ({ ...message, type: MessageType.Welcome }) as RoomMessage));
    },
    RadioCommentEffect: filled(({ hideJoinMessage: _, ...worn }) => {
      decorations = { ...decorations, ...(worn as Partial<Speaker>) };
    }),
    RadioRoomIntroMessage: filled(({ value }) => {
      if (isZHLanguage()) room.about.change({ announcement: value });
    }),
  });
  if (room.isHost) {
    const { angelRadioViewHostIntroMessage: tips, angelRadioViewHostShareStreaming } = Strings;
    const own: [MessageType, string][] = [
      [MessageType.IntroMessage, tips],
      [MessageType.ShareStreaming, angelRadioViewHostShareStreaming],
      [MessageType.ShareStreamingLink, Strings.angelRadioViewHostShareStreamingLink],
    ];
    show(...own.map(([type, text]) => ({ type, text })));
  } else {
    if (room.entry.isNext && isJALanguage())
      show({ type: MessageType.IntroMessage, text: Strings.angelRadioViewIntroMessage });
    // By then the looks of the member are known.
    room.whenOpen(() => room.after(JOIN_MS, () => tellQuietly('join')));
  }

  return {
    lines,
    ownCount,
    barred,
    isBarred,
    amBarred,
    /** Nothing of them is left in the conversation either. */
    hideMember(id: Id): void {
      barred.change(({ hidden }) => ({ hidden: [...hidden, id] }));
      keepOnly(({ user }) => !sameId(user?.id, id));
    },

    /** For messages that the app itself adds, and for those that become a line later. */
    append,
    /** Takes back what only the member has seen. */
    withdraw: (timeStamp: number) => keepOnly((line) => line.timeStamp !== timeStamp),
    /** Runs for each message of a kind, also when its sender may not be seen. */
    count: on(counters),
    /** Runs for each message of a kind that the member may see. */
    play: on(players),

    payload,
    send,
    setDonatorsRanking(place: number) {
      donatorsRanking = place;
    },
    /** Answers whether the text may be taken out of the field. */
    sendTextMessage: (text: string) =>
      say(MessageType.Message, { type: 'message', text }, !checkHasDirtyWord(text)),
    sendStoreTextMessage: (text: string) =>
      say(MessageType.StoreMessage, { type: 'store_message', text }),
    sendMonsterTextMessage: (text: string, icon?: string) =>
      say(MessageType.Monster, { type: 'monster', text, icon }),
    sendPictureMessage: (picture: string) =>
      send({ type: 'Picture', message_picture_url: picture }),
    sendLikeThis: () => tellQuietly('like_this'),
    sendFollowMessage(): void {
      if (hasFollowed || amBarred()) return;
      hasFollowed = true;
      send({ type: 'follow' });
    },

    /** Costs cans. Answers the comment as it flies, or nothing when it was not taken. */
    async sendBulletComments(
      bullet: Record<string, unknown> & { message: string },
    ): Promise<RoomMessage | undefined> {
      if (refuseBarred()) return undefined;
      if (checkHasDirtyWord(bullet.message)) {
        Alerts.alert('', Strings.angelRadioView_disallowDirtyWord, Strings.ok);
        return undefined;
      }
      try {
        const room_history_id = room.about.get().roomHistoryId ?? '';
        const { coin } = await payOnce(
          `the ${bullet.bullet_type} comment ${bullet.message} in ${room_history_id}`,
          (once) =>
            ApiClient.sharedInstance().sendBulletComment({ ...bullet, room_history_id, ...once }),
        );
        if (coin !== undefined) updateUserCoin(coin);
        const message = { ...bullet, type: MessageType.BulletComment };
        send(message);
        return { ...message, ...payload() };
      } catch (error) {
        Alerts.failure(error);
        return undefined;
      }
    },
  };
}
