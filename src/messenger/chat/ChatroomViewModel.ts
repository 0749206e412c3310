import { Once } from '@/api/route';
import { ServerError } from '@/api/ServerError';
import type { GiftRecord } from '@/core/config/gifts';
import { placeOf } from '@/core/createWaiting';
import { EventBus } from '@/core/EventBus';
import { quietly } from '@/core/quietly';
import { refreshUserCoin } from '@/core/refreshUserCoin';
import { sameId } from '@/core/sameId';
import { updateAngelMissionTaskAndCheckComplete } from '@/core/session/angelMission';
import { equalMe } from '@/core/session/member';
import { type Id, session } from '@/core/session/state';
import { serviceNow } from '@/core/time/serviceClock';
import { Strings } from '@/i18n/Strings';
import { type EntryKind, entryKinds } from '@/models/entryKinds';
import type { Gift } from '@/models/Gift';
import type { Room } from '@/models/Room';
import { keepFile } from '@/platform/files';
import { type ChatNews, roomIdOf } from '@/realtime/match/events';
import { emitRecordListChanged, type RecordChange } from '../recordListChanged';
import { createUpkeep } from '../state/createUpkeep';
import type { ChatRoom, Price } from './ChatRoom';
import { fromCall, fromNews } from './entries';
import { type ChatMessage, ownSender } from './state/ChatMessage';
import { createHistory } from './state/createHistory';
import { createOutbox, type Delivery } from './state/createOutbox';
import { createPartners, type Opening } from './state/createPartners';
import { createReading } from './state/createReading';
import { addNewest, isUnnamed, markNewestRead } from './state/messages';
import type { VoiceFile } from './state/recording';
import { type Outcome, sendPresent } from './state/sendPresent';
import { ship } from './state/shipments';

/** Entries heard this soon after an own one may be older than it. */
const CROSSING_MS = 2_000;
const DRAWING_MS = 100;

type Content = Pick<ChatMessage, 'kind'> & Partial<ChatMessage>;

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
    this.outbox = createOutbox(room, this.messages, {
      ship: (entry, delivery) => this.ship(entry, delivery),
      onSent: (entry, isNewest) => this.onSent(entry, isNewest),
      isFleeting: opening.isStranger,
    });
  }

  /** The member comes back, perhaps another way. */
  reopen(opening: Opening): void {
    this.opening = opening;
    this.partners.reopen(opening.roomCall ?? {});
  }

  get = () => this.partners.get();
  use = () => this.partners.use();

  /** The conversation's current record, for actions on it. */
  get current() {
    const { roomCall, other, state } = this.get();
    // A clan's history doesn't say in which list it stands.
    const mode = this.room.kind === 'clan' ? 'professional' : roomCall.mode;
    return { ...roomCall, id: Number(this.room.id), mode, other, state };
  }

  /** What an entry to a paid host costs. Friends pay nothing, nor do hosts whom the other one pays; pictures are free. */
  priceOf(kind: EntryKind): Price {
    const { other, roomCall } = this.get();
    const { enable_message, message_price } = session.user?.premiumChatConfig ?? {};
    const { mode, isPro } = roomCall;
    const isPaid = other?.isAngel && !isPro && mode !== 'normal' && kind !== 'picture';
    return isPaid && enable_message ? (message_price ?? null) : null;
  }

  sendTextMessage = (text: string) => this.send({ kind: 'message', text });
  sendSticker = (gift: Gift) => this.send({ kind: 'gift', gift });
  uploadAudio = ({ file, audio, duration }: VoiceFile) =>
    this.sendFile(placeOf(file), { kind: 'audio', file, audio, audioDuration: duration });
  sendPicture = (image: string) =>
    this.sendFile(image, { kind: 'picture', file: `${new Once().key}.jpg`, image });

  sendPresent(present: GiftRecord, receiver = this.get().other): Promise<Outcome> {
    return sendPresent(this.room, present, receiver, (entry) => {
      this.add(entry);
      this.tellList(entry);
    });
  }

  /** Takes back an unsent entry. */
  cancel(key: string): void {
    this.outbox.cancel(key);
    this.deliver();
  }

  retry(key: string): void {
    this.outbox.retry(key);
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
    const { content } = entryKinds[message.kind];
    // Only the history has such content.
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

  /** Takes out all that somebody has written. */
  leaveOut(member: Id): void {
    this.messages.change((messages) => messages.filter(({ user }) => !sameId(user._id, member)));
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

  /** Takes care of an unsent entry, which may come from an earlier run of the app. */
  takeUp(entry: ChatMessage): void {
    this.add(entry);
    this.outbox.put(entry._id);
  }

  private send(content: Content): void {
    const { key } = new Once();
    const agreedPrice = this.priceOf(content.kind);
    const user = ownSender();
    this.takeUp({ _id: key, key, user, agreedPrice, ...content, sending: 'pending' });
    this.deliver();
  }

  /** Where there is no room for the file, it goes out all the same, but would not outlive the app. */
  private async sendFile(from: string, content: Content & { file: string }): Promise<void> {
    await keepFile(from, placeOf(content.file)).catch(() => {});
    this.send(content);
  }

  /** What costs more by now than the member has seen waits for them to agree. */
  private async ship(entry: ChatMessage, delivery: Delivery): Promise<Partial<ChatMessage>> {
    const price = this.priceOf(entry.kind) ?? 0;
    if (price <= (entry.agreedPrice ?? 0)) return ship(this.room, entry, delivery);
    delivery.change({ agreedPrice: price });
    const message = Strings.formatString(Strings.chatroomViewV2_angelMessagePlaceHolder, price);
    throw new ServerError({ message });
  }

  private deliver = () => this.orLater(this.outbox.run());

  private onSent(message: ChatMessage, isNewest: boolean): void {
    // Strangers are in no list.
    if (this.opening.isStranger) return;
    const { other } = this.get();
    if (this.opening.isFromHost) quietly(() => updateAngelMissionTaskAndCheckComplete(other));
    if (message.kind === 'message') EventBus.emit('ActivityEnded', 'finish_sendamessage');
    // A price here comes from the history: the answer with the balance got lost.
    if (message.price) quietly(refreshUserCoin);
    if (isNewest) this.tellList(message);
  }

  /** Shows the entry in the messages tab. */
  private tellList({ kind, text }: ChatMessage): void {
    emitRecordListChanged({ ...this.current, tempMessages: text }, kind);
  }
}
