import type { GiftRecord } from '@/core/config/gifts';
import { EventBus } from '@/core/EventBus';
import { quietly } from '@/core/quietly';
import { refreshUserCoin } from '@/core/refreshUserCoin';
import { sameId } from '@/core/sameId';
import { updateAngelMissionTaskAndCheckComplete } from '@/core/session/angelMission';
import { equalMe } from '@/core/session/member';
import { session } from '@/core/session/state';
import { serviceNow } from '@/core/time/serviceClock';
import { entryKinds } from '@/models/entryKinds';
import type { Gift } from '@/models/Gift';
import type { Room } from '@/models/Room';
import { Unreached } from '@/platform/SpokenError';
import { type ChatNews, roomIdOf } from '@/realtime/match/events';
import { emitRecordListChanged, type RecordChange } from '../recordListChanged';
import { createUpkeep } from '../state/createUpkeep';
import type { ChatRoom, Price } from './ChatRoom';
import { fromCall, fromNews } from './entries';
import { type ChatMessage, localKey, ownSender } from './state/ChatMessage';
import { createHistory } from './state/createHistory';
import { createOutbox, type Shipment } from './state/createOutbox';
import { createPartners, type Opening } from './state/createPartners';
import { createReading } from './state/createReading';
import { addNewest, isUnnamed, markNewestRead } from './state/messages';
import type { VoiceFile } from './state/recording';
import { type Outcome, sendPresent } from './state/sendPresent';
import { shipments } from './state/shipments';

/** Entries heard this soon after an own one may be older than it. */
const CROSSING_MS = 2_000;
const DRAWING_MS = 100;

/** One conversation: its entries, the newest first, and everything that is sent into it. */
export class ChatroomViewModel {
  readonly messages;
  private readonly partners;
  private readonly outbox;
  private readonly reading;
  private readonly upkeep = createUpkeep(() => this.agree());

  constructor(
    readonly room: ChatRoom,
    private opening: Opening = {},
  ) {
    this.partners = createPartners(room, opening);
    this.messages = createHistory(this.partners.fetch, opening.isStranger);
    this.reading = createReading(room, this.messages);
    this.outbox = createOutbox(this.messages, (message) => this.onSent(message));
  }

  /** The member comes back, perhaps another way. */
  reopen(opening: Opening): void {
    this.opening = opening;
    this.changeRoomCall(opening.roomCall ?? {});
  }

  get = () => this.partners.get();
  use = () => this.partners.use();

  /** The conversation's current record, for actions on it. */
  get current() {
    const { roomCall, other, state } = this.get();
    return { ...roomCall, id: Number(this.room.id), mode: roomCall.mode, other, state };
  }

  /** The price of a message to a paid host. */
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
    const find = () => this.findGiven(present, before);
    const outcome = await sendPresent(this.room, present, find, receiver);
    const { entry } = outcome;
    if (entry) {
      this.add(entry);
      this.tellList(entry);
    }
    return outcome;
  }

  /** Looks in the history for a present whose answer got lost. */
  private async findGiven(present: GiftRecord, before: number): Promise<'given' | undefined> {
    if (!(await this.messages.renew())) throw new Unreached();
    return this.countGiven(present) > before ? 'given' : undefined;
  }

  private countGiven({ name }: GiftRecord): number {
    const { rows } = this.messages.get();
    return rows.filter(({ user, present }) => equalMe({ id: user._id }) && present?.name === name)
      .length;
  }

  /** Takes back an unsent entry. */
  cancel(key: string): void {
    this.outbox.cancel(key);
    this.deliver();
  }

  retry(key: string): void {
    this.messages.changeRow(key, { sending: 'pending', refusal: undefined });
    this.deliver();
  }

  /** Retries a failed first page. */
  reload = (): void => {
    this.messages.restart();
    this.renew();
  };

  /** Brings conversation and server in line, with retries. */
  renew = (): void => this.upkeep.run();

  /** No screen needs it any more. */
  rest = (): void => this.upkeep.stop();

  /** Something waits for the server. */
  hasMail = (): boolean => this.outbox.hasMail() || this.reading.isOwed();

  /** Whether the member sees the conversation: only then entries count as read. */
  see(isSeen: boolean): void {
    this.orLater(this.reading.see(isSeen));
  }

  /** Whether the news belong to this conversation. Without a room they are matched by their sender. */
  takes(news: ChatNews): boolean {
    if (this.room.kind === 'clan') return sameId(news.group_room_id, this.room.id);
    const id = roomIdOf(news);
    return id === undefined
      ? sameId(news.user?.id, this.get().other?.id)
      : sameId(id, this.room.id);
  }

  hear(news: ChatNews): void {
    const message = fromNews(news);
    const { content } = entryKinds[news.kind];
    // Only the history has such content, for example a shared live room.
    if (content && !message[content]) {
      this.renew();
      return;
    }
    const member = this.get().others?.find(({ id }) => sameId(id, message.user._id));
    this.add(member ? { ...message, user: { ...message.user, role: member.role } } : message);
    if (this.hasJustSent()) this.upkeep.soon();
    this.orLater(this.reading.tell());
  }

  hearCall(change: RecordChange): void {
    const message = fromCall(change, this.room);
    if (!message) return;
    this.add(message);
    // Puts the call at its start, before entries written during it.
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
    // Entries heard while the page was loading get their place and id only from the next one.
    if (this.messages.get().rows.some(isUnnamed)) this.upkeep.soon();
    const isSent = this.outbox.run();
    // Entries are drawn before the service hears that they were read.
    await new Promise((resolve) => setTimeout(resolve, DRAWING_MS));
    const isRead = await this.reading.tell();
    return (await isSent) && isRead;
  }

  /** Repeats later what could not be told to the server. */
  private async orLater(telling: Promise<boolean>): Promise<void> {
    if (!(await telling)) this.upkeep.soon();
  }

  private hasJustSent(): boolean {
    const now = serviceNow();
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

  private deliver = () => this.orLater(this.outbox.run());

  private onSent(message: ChatMessage): void {
    // Strangers are in no list.
    if (this.opening.isStranger) return;
    const { other } = this.get();
    if (this.opening.isFromHost) quietly(() => updateAngelMissionTaskAndCheckComplete(other));
    if (message.kind === 'message') EventBus.emit('ActivityEnded', 'finish_sendamessage');
    // A price here comes from the history: the answer with the balance got lost.
    if (message.price) quietly(refreshUserCoin);
    this.tellList(message);
  }

  /** Shows the entry in the messages tab. */
  private tellList({ kind, text }: ChatMessage): void {
    emitRecordListChanged({ ...this.current, tempMessages: text }, kind);
  }
}
