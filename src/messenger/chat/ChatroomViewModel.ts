import { isRefusal } from '@/api/ServerError';
import type { GiftRecord } from '@/core/config/gifts';
import { EventBus } from '@/core/EventBus';
import { payOnce } from '@/core/payOnce';
import { quietly } from '@/core/quietly';
import { refreshUserCoin } from '@/core/refreshUserCoin';
import { sameId } from '@/core/sameId';
import { updateAngelMissionTaskAndCheckComplete } from '@/core/session/angelMission';
import { equalMe } from '@/core/session/member';
import { type Id, session } from '@/core/session/state';
import type { Gift } from '@/models/Gift';
import type { Room } from '@/models/Room';
import type { RoomHistory } from '@/models/RoomHistory';
import { type ChatNews, roomIdOf } from '@/realtime/match/events';
import { emitRecordListChanged, type RecordChange } from '../recordListChanged';
import { createUpkeep } from '../state/createUpkeep';
import { entryKinds } from '../state/entryKinds';
import { type ChatRoom, callsOf, type Price } from './ChatRoom';
import { type EntryNews, fromCall, fromNews } from './entries';
import { type ChatMessage, localKey, ownSender } from './state/ChatMessage';
import { createHistory } from './state/createHistory';
import { createOutbox, type Shipment } from './state/createOutbox';
import { createPartners, type Opening } from './state/createPartners';
import { addNewest, isUnnamed, markNewestRead } from './state/messages';
import type { VoiceFile } from './state/recording';
import { type Outcome, SendGiftStatus, sendPresent } from './state/sendPresent';
import { shipments } from './state/shipments';

declare module '@/core/EventBus' {
  interface Events {
    /** The member has read a conversation and left it. It knows best which entry is its newest. */
    ConversationSeen: { roomId: Id; latest?: Partial<RoomHistory> };
  }
}

function unlessRefused(error: unknown): void {
  if (!isRefusal(error)) throw error;
}

/** What comes so soon after an own entry may have been written before it. */
const CROSSING_MS = 2_000;

/** One conversation: its entries, the newest first, and everything that is sent into it. */
export class ChatroomViewModel {
  readonly messages;
  private readonly partners;
  private readonly outbox;
  private readonly upkeep = createUpkeep(() => this.agree());
  private isSeen = false;
  /** The newest entry of somebody else that the member has seen, and the one that the server knows to be read. */
  private seen?: string;
  private told?: string;
  private isTelling = false;

  constructor(
    readonly room: ChatRoom,
    private opening: Opening = {},
  ) {
    this.partners = createPartners(room, opening);
    this.messages = createHistory(this.partners.fetch, opening.isStranger);
    this.outbox = createOutbox(this.messages, (message) => this.onSent(message));
  }

  /** The member comes back, perhaps another way. */
  reopen(opening: Opening): void {
    this.opening = opening;
    this.changeRoomCall(opening.roomCall ?? {});
  }

  get = () => this.partners.get();
  use = () => this.partners.use();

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

  async sendPresent(present: GiftRecord, receiver = this.get().other): Promise<Outcome> {
    const before = this.countGiven(present);
    const outcome = await payOnce(
      `${present.name} for ${receiver?.id} in the ${this.room.kind} chat ${this.room.id}`,
      (once) => sendPresent(this.room, present, once, receiver),
      () => this.findGiven(present, before),
    ).catch((): Outcome => ({ status: SendGiftStatus.Failed }));
    const { entry } = outcome;
    if (entry) {
      this.add(entry);
      this.tellList(entry);
    }
    return outcome;
  }

  /** The history tells of a present that was given though its answer got lost. */
  private async findGiven(present: GiftRecord, before: number): Promise<Outcome | undefined> {
    if (!(await this.messages.renew())) throw new Error('The history has not come');
    if (this.countGiven(present) <= before) return undefined;
    quietly(refreshUserCoin);
    return { status: SendGiftStatus.Success };
  }

  private countGiven({ name }: GiftRecord): number {
    const { rows } = this.messages.get();
    return rows.filter(({ user, present }) => equalMe({ id: user._id }) && present?.name === name)
      .length;
  }

  /** Takes back what is not sent yet. */
  cancel(key: string): void {
    this.outbox.cancel(key);
    this.deliver();
  }

  retry(key: string): void {
    this.messages.changeRow(key, { sending: 'pending', refusal: undefined });
    this.deliver();
  }

  /** The member asks again for what did not come. */
  reload = (): void => {
    this.messages.restart();
    this.renew();
  };

  /** Makes the conversation and the server's agree, however long that takes. */
  renew = (): void => this.upkeep.run();

  /** Nobody needs the conversation any more. */
  rest = (): void => this.upkeep.stop();

  /** Something waits for the server. */
  hasMail = (): boolean => this.outbox.hasMail() || this.owesRead();

  /** Whether the member has the conversation before their eyes: what comes is read only then. */
  see(isSeen: boolean): void {
    const hasLeft = this.isSeen && !isSeen;
    this.isSeen = isSeen;
    this.tellRead();
    if (hasLeft) this.tellSeen();
  }

  /** Whoever has waited in vain for the entries has read nothing. */
  private tellSeen(): void {
    if (this.messages.get().status !== 'ready') return;
    EventBus.emit('ConversationSeen', { roomId: this.room.id, latest: this.latest() });
  }

  /** The newest entry as the list of conversations knows it. */
  private latest(): Partial<RoomHistory> | undefined {
    const entry = this.messages.get().rows.find(({ sending }) => !sending);
    if (!entry) return undefined;
    const { id, kind, text, createdAt, user } = entry;
    const time = createdAt?.toISOString();
    return {
      roomType: kind,
      message: kind === 'message' || kind === 'like' ? text : entry.message,
      userId: Number(user._id),
      updatedAt: time,
      // A time of this device says nothing about the order.
      createdAt: id === undefined ? undefined : time,
    };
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
    const message = fromNews(name, news);
    // Something that only the history can show, such as a live room that was shared.
    if (message.kind === 'message' && !message.text) {
      this.renew();
      return;
    }
    const member = this.get().others?.find(({ id }) => sameId(id, message.user._id));
    this.add(member ? { ...message, user: { ...message.user, role: member.role } } : message);
    if (this.hasJustSent()) this.upkeep.soon();
    this.tellRead();
  }

  hearCall(change: RecordChange): void {
    const message = fromCall(change, this.room);
    if (!message) return;
    this.add(message);
    // It stands where it began, before whatever was written during the call.
    this.upkeep.soon();
  }

  hearRead(): void {
    this.messages.change(markNewestRead);
  }

  /** The likes between the two have changed. */
  changeRoomCall(fields: Partial<Room>): void {
    this.partners.change({ roomCall: { ...this.get().roomCall, ...fields } });
  }

  /** The conversation was muted, or one has blocked the other. */
  changeState(state: string): void {
    this.partners.change({ state });
  }

  add(message: ChatMessage): void {
    this.messages.change((messages) => addNewest(messages, message));
  }

  /** Answers whether nothing is left to do. */
  private async agree(): Promise<boolean> {
    if (!(await this.messages.renew())) return this.get().refusal !== undefined;
    // What came while the page was on its way has its place and its id only with the next one.
    if (this.messages.get().rows.some(isUnnamed)) this.upkeep.soon();
    const [isSent, isRead] = await Promise.all([this.outbox.run(), this.markRead()]);
    return isSent && isRead;
  }

  private async tellRead(): Promise<void> {
    if (!(await this.markRead())) this.upkeep.soon();
  }

  private newestHeard = () =>
    this.messages.get().rows.find(({ user }) => !equalMe({ id: user._id }))?._id;

  /** The server only takes all for read: what has come since the member has left must stay new. */
  private owesRead(): boolean {
    const newest = this.newestHeard();
    return newest !== undefined && newest === this.seen && newest !== this.told;
  }

  /** Also after the member has left. Answers whether the server knows all that they have read. */
  private async markRead(): Promise<boolean> {
    if (this.isSeen) this.seen = this.newestHeard();
    if (this.isTelling) return true;
    this.isTelling = true;
    try {
      while (this.owesRead()) {
        const { seen } = this;
        await callsOf(this.room).markRead(this.room.id).catch(unlessRefused);
        this.told = seen;
        // A list that was loaded meanwhile counts it still. What has come since the member has left is new.
        if (!this.isSeen && seen === this.newestHeard()) this.tellSeen();
      }
      return true;
    } catch {
      return false;
    } finally {
      this.isTelling = false;
    }
  }

  private hasJustSent(): boolean {
    const now = Date.now();
    return this.messages
      .get()
      .rows.slice(0, 9)
      .some(
        ({ user, sending, createdAt }) =>
          equalMe({ id: user._id }) && (sending || Math.abs(now - Number(createdAt)) < CROSSING_MS),
      );
  }

  private send(shipment: Shipment): void {
    const message: ChatMessage = {
      _id: localKey(),
      user: ownSender(),
      ...shipment.content,
      sending: 'pending',
    };
    this.add(message);
    this.outbox.put(message, shipment);
    this.deliver();
  }

  private async deliver(): Promise<void> {
    if (!(await this.outbox.run())) this.upkeep.soon();
  }

  private onSent(message: ChatMessage): void {
    // No list knows of two strangers.
    if (this.opening.isStranger) return;
    const { other } = this.get();
    if (this.opening.isFromHost) quietly(() => updateAngelMissionTaskAndCheckComplete(other));
    if (message.kind === 'message') EventBus.emit('appStoreRatingDialog', 'finish_sendamessage');
    // Only the history names a price: the answer that says what is left got lost.
    if (message.price) quietly(refreshUserCoin);
    this.tellList(message);
  }

  /** The messages tab shows what was sent. */
  private tellList({ kind, text }: ChatMessage): void {
    const number = entryKinds[kind][this.room.kind === 'clan' ? 'clan' : 'pair'] ?? 0;
    emitRecordListChanged({ ...this.current, tempMessages: text }, number);
  }
}
