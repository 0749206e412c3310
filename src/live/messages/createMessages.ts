import { ApiClient } from '@/api/ApiClient';
import { createSlice } from '@/core/createSlice';
import { createStore } from '@/core/createStore';
import { payOnce } from '@/core/payOnce';
import { sameId } from '@/core/sameId';
import { isJALanguage, isZHLanguage } from '@/core/session/languages';
import { liveRoom } from '@/core/session/liveRoom';
import { updateUserCoin } from '@/core/session/member';
import { type Id, session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { FirebaseManager } from '@/realtime/FirebaseManager';
import type { RealTimeMessage } from '@/realtime/RealTimeMessage';
import { Alerts } from '@/ui/dialogs/Alerts';
import { filled, type LiveRoom } from '../room/Room';
import type { ChatLine, RoomMessage, Speaker } from './ChatLine';
import { MessageType } from './MessageType';
import { checkHasDirtyWord } from './restrictedWords';
import { createMemory, read } from './state/receive';
import { senderBlock } from './state/senderBlock';

declare module '../room/Room' {
  interface RoomParts {
    messages: ReturnType<typeof createMessages>;
  }
}

/** So many lines can be read back; fewer wait for a member who has minimized the room. */
const LONGEST = 120;
const WAITING = 80;
const JOIN_MS = 3_000;

type React = (message: RoomMessage) => void;
type Outgoing = Omit<RealTimeMessage, 'user' | 'room_id'>;

const database = FirebaseManager.sharedInstance();

/** The conversation of a room: what was said, by whom it may be said, and who else hears of each message. */
export function createMessages(room: LiveRoom) {
  const lines = createStore<readonly ChatLine[]>([]);
  /** How often the member has said something here. */
  const ownCount = createStore(0);
  const barred = createSlice({
    blockList: [] as readonly Id[],
    blockListByAdmin: [] as readonly Id[],
    /** Whom the member has reported: only they see nothing more of them. */
    hidden: [] as readonly Id[],
  });
  const counters = new Map<MessageType, React[]>();
  const players = new Map<MessageType, React[]>();
  const isNew = createMemory();
  let queue: ChatLine[] = [];
  let count = 0;
  let decorations: Partial<Speaker> = {};
  let donatorsRanking = 0;
  let hasFollowed = false;

  const isBarred = (id?: Id) => {
    const { blockList, hidden } = barred.get();
    return [...blockList, ...hidden].some((one) => sameId(one, id));
  };
  const amBarred = () => barred.get().blockList.some((id) => sameId(id, session.user?.id));

  function lineOf(message: RoomMessage): ChatLine {
    count += 1;
    return { ...message, key: String(count) };
  }
  function show(added: readonly ChatLine[]) {
    const limit = liveRoom.get().phase === 'minimized' ? WAITING : LONGEST;
    if (added.length > 0) lines.set([...lines.get(), ...added].slice(-limit));
  }
  /** The room draws what has come once a second, however much it is. */
  const append = (message: RoomMessage) => void queue.push(lineOf(message));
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
    show(before.map(lineOf));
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
    show([lineOf({ ...wire, ...payload(), type })]);
    ownCount.set(ownCount.get() + 1);
    return true;
  }
  /** What others need not read from somebody who wants to be here unseen. */
  const tellQuietly = (type: string) => {
    if (!amBarred() && !session.user?.hideJoinMessage) send({ type });
  };

  room.everySecond(() => {
    const added = queue;
    queue = [];
    show(added);
  });
  room.hear({
    SetRadioManagerMessages: filled(receive),
    RadioMessageHistory: replay,
    SendBatchMessages: (sent) => {
      const all = [sent].flat().filter(({ type }) => type === MessageType.Welcome && !room.isHost);
      show(all.map((message) => lineOf({ ...message, type: MessageType.Welcome } as RoomMessage)));
    },
    RadioRoomCommentBlacklist: filled((lists) => barred.change(lists)),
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
    show(own.map(([type, text]) => lineOf({ type, text })));
  } else {
    if (room.entry.isNext && isJALanguage())
      show([lineOf({ type: MessageType.IntroMessage, text: Strings.angelRadioViewIntroMessage })]);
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
      const others = ({ user }: ChatLine) => !sameId(user?.id, id);
      queue = queue.filter(others);
      lines.set(lines.get().filter(others));
    },

    /** For messages that the app itself adds, and for those that become a line later. */
    append,
    /** Takes back what only the member has seen. */
    withdraw(timeStamp: number): void {
      const isOther = (line: ChatLine) => line.timeStamp !== timeStamp;
      queue = queue.filter(isOther);
      lines.set(lines.get().filter(isOther));
    },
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
        const { coin } = await payOnce(`${bullet.message} in ${room_history_id}`, (once) =>
          ApiClient.sharedInstance().sendBulletComment({ ...bullet, room_history_id, ...once }),
        );
        if (coin !== undefined) updateUserCoin(coin);
        const message = { ...bullet, type: MessageType.BulletComment };
        send(message);
        return { ...message, ...payload() };
      } catch (error) {
        Alerts.refusal(error);
        return undefined;
      }
    },
  };
}
