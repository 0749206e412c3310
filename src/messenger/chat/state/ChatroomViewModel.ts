import { ApiClient } from '@/api/ApiClient';
import type { GiftRecord } from '@/core/config/gifts';
import { createPagedList } from '@/core/createPagedList';
import { createStore } from '@/core/createStore';
import { EventBus } from '@/core/EventBus';
import { quietly } from '@/core/quietly';
import { sameId } from '@/core/sameId';
import { updateAngelMissionTaskAndCheckComplete } from '@/core/session/angelMission';
import { equalMe } from '@/core/session/member';
import { type Id, session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import type { Gift } from '@/models/Gift';
import type { GroupRoom } from '@/models/GroupRoom';
import { Room } from '@/models/Room';
import type { RoomDetail } from '@/models/RoomDetail';
import type { User } from '@/models/User';
import { alert } from '@/platform/alerts';
import { type ChatNews, roomIdOf } from '@/realtime/match/events';
import type { VoiceFile } from '../components/ChatVoiceRecorder';
import { emitRecordListChanged, type RecordChange } from '../../recordListChanged';
import { type ChatMessage, localKey, ownSender } from './ChatMessage';
import { type ChatRoom, callsOf, type Price } from './ChatRoom';
import { type EntryNews, fromCall, fromHistory, fromNews } from './entries';
import { addNewest, markNewestRead, unsentOf } from './messages';
import { outbox } from './outbox';
import { SendGiftStatus, sendPresent } from './sendPresent';
import { type Shipment, shipments } from './shipments';

interface RoomState {
  /** The conversation as its list knew it when it was opened, with the likes since. */
  roomCall: Partial<Room>;
  /** The other member, once the first page has come; a clan's room has `others`. */
  other?: User;
  others?: User[];
  /** One of `Room.State`. */
  state?: string;
  /** Some accounts of the service can't be written to or called. */
  invalidChat: boolean;
  /** The first entry that there ever was is in the list. */
  isWhole: boolean;
}

/** When the server doesn't tell, there are none. */
const fetchReadOnlyMembers = (): Promise<Id[]> =>
  ApiClient.sharedInstance()
    .getAdaStreamers()
    .then(({ ada_streamer_list }) => ada_streamer_list ?? [])
    .catch(() => []);

const stateNames: Partial<Record<string | number, string>> = {
  0: Room.State.Normal,
  1: Room.State.Block,
};
const stateOf = (room: RoomDetail | GroupRoom) => {
  const state = room.state as string | number | undefined;
  return stateNames[state ?? ''] ?? String(state);
};

/** One open conversation: its entries, the newest first, and everything that is sent into it. */
export class ChatroomViewModel {
  private readonly store;
  /** Entries that were on their way while the server's list was loaded, which may hold them already. */
  private readonly overtaken = new Set<string>();
  private readOnlyMembers?: Promise<Id[]>;

  readonly messages = createPagedList<ChatMessage>({
    fetch: (page) => this.fetch(page),
    keyOf: ({ _id }) => _id,
    isLocal: ({ sending }) => Boolean(sending),
  });

  constructor(
    readonly room: ChatRoom,
    roomCall: Partial<Room> = {},
    /** A host writes to a member, which counts towards the host's mission. */
    private readonly isFromHost = false,
  ) {
    this.store = createStore<RoomState>({ roomCall, invalidChat: false, isWhole: false });
    this.messages.change(() => outbox.unsentIn(room));
  }

  get = () => this.store.get();
  use = () => this.store.use();

  private change(fields: Partial<RoomState>): void {
    this.store.set({ ...this.get(), ...fields });
  }

  /** The conversation as it stands now, for whoever does something with it. */
  get current() {
    const { roomCall, other, state } = this.get();
    return { ...roomCall, id: Number(this.room.id), mode: roomCall.mode, other, state };
  }

  /** What a message to a paid host costs. */
  get price(): Price {
    const { enable_message, message_price } = session.user?.premiumChatConfig ?? {};
    return this.get().other?.isAngel && enable_message ? (message_price ?? null) : null;
  }

  sendTextMessage = (text: string) => this.send(shipments.text(this.room, text, this.price));
  sendSticker = (sticker: Gift) => this.send(shipments.sticker(this.room, sticker, this.price));
  uploadAudio = (voice: VoiceFile) => this.send(shipments.voice(this.room, voice, this.price));
  sendPicture = (image: string) => this.send(shipments.picture(this.room, image));

  async sendPresent(present: GiftRecord, receiver = this.get().other) {
    const { status, message } = await sendPresent(this.room, present, receiver);
    if (status === SendGiftStatus.Success) {
      this.add(message);
      this.tellList(message);
    }
    return status;
  }

  /** Takes back what is not sent yet. */
  cancel(key: string): void {
    outbox.cancel(key);
    this.messages.change((messages) => messages.filter(({ _id }) => _id !== key));
  }

  retry(key: string): void {
    outbox.retry(key);
  }

  /** The member has seen everything. */
  clearUnreadCount(): void {
    quietly(() => callsOf(this.room).markRead(this.room.id));
  }

  /** Whether the news were meant for this conversation. Without a room it is the one with their sender. */
  takes(news: ChatNews): boolean {
    if (this.room.kind === 'clan') return sameId(news.group_room_id, this.room.id);
    const id = roomIdOf(news);
    return id === undefined
      ? sameId(news.user?.id, this.get().other?.id)
      : sameId(id, this.room.id);
  }

  hear(name: EntryNews, news: ChatNews): void {
    this.clearUnreadCount();
    const message = fromNews(name, news);
    const member = this.get().others?.find(({ id }) => sameId(id, message.user._id));
    this.add(member ? { ...message, user: { ...message.user, role: member.role } } : message);
  }

  hearCall(change: RecordChange): void {
    const message = fromCall(change, this.room);
    if (message) this.add(message);
  }

  /** A message of this device is a step further. What was taken back too late is shown again. */
  hearDelivery(message: ChatMessage): void {
    const isHere = this.messages.get().rows.some(({ _id }) => _id === message._id);
    if (isHere || !message.sending) this.add(message);
    if (!message.sending && this.overtaken.delete(message._id)) this.messages.refetch();
  }

  hearRead(): void {
    this.messages.change(markNewestRead);
  }

  /** The likes between the two have changed. */
  changeRoomCall(fields: Partial<Room>): void {
    this.change({ roomCall: { ...this.get().roomCall, ...fields } });
  }

  /** The conversation was muted, or one has blocked the other. */
  changeState(state: string): void {
    this.change({ state });
  }

  add(message: ChatMessage): void {
    this.messages.change((messages) => addNewest(messages, message));
  }

  private async fetch(page: { limit: number; offset: number }): Promise<ChatMessage[]> {
    try {
      this.readOnlyMembers ??= fetchReadOnlyMembers();
      const [detail, readOnly] = await Promise.all([
        callsOf(this.room).history(this.room.id, page),
        this.readOnlyMembers,
      ]);
      if (!detail) throw new Error(Strings.somethingWrong);
      const { histories = [] } = detail;
      if (page.offset === 0)
        for (const { _id } of unsentOf(this.messages.get().rows)) this.overtaken.add(_id);
      const other = 'other' in detail ? detail.other : undefined;
      const { roomCall, isWhole } = this.get();
      const { BeUnfriended } = Room.State;
      // Two who have talked for money may have become friends.
      const mode = 'mode' in detail ? detail.mode : undefined;
      this.change({
        roomCall: mode && mode !== roomCall.mode ? { ...roomCall, mode } : roomCall,
        other,
        others: 'others' in detail ? detail.others : undefined,
        state: roomCall.state === BeUnfriended ? BeUnfriended : stateOf(detail),
        invalidChat: readOnly.some((id) => equalMe({ id }) || sameId(id, other?.id)),
        isWhole: page.offset === 0 ? histories.length < page.limit : isWhole,
      });
      return histories.map((history) => fromHistory(history, detail)).reverse();
    } catch (error) {
      alert(error instanceof Error ? error.message : String(error));
      throw error;
    }
  }

  private send({ content, deliver }: Shipment): void {
    const message: ChatMessage = {
      _id: localKey(),
      user: ownSender(),
      ...content,
      sending: 'pending',
    };
    const onSent = () => {
      const { other } = this.get();
      if (this.isFromHost) quietly(() => updateAngelMissionTaskAndCheckComplete(other));
      if (message.text) EventBus.emit('appStoreRatingDialog', 'finish_sendamessage');
      this.tellList(message);
    };
    this.add(message);
    outbox.send({ room: this.room, message, deliver, onSent });
  }

  /** The messages tab shows what was sent. */
  private tellList({ roomType, text }: ChatMessage): void {
    emitRecordListChanged({ ...this.current, tempMessages: text }, Number(roomType));
  }
}
