import { EventBus, removeAll, type Subscription } from '@/core/EventBus';
import { forgetAtLogout } from '@/core/session/forget';
import type { ChatroomProps } from '../../screens';
import { type ChatRoom, roomKindOf } from '../ChatRoom';
import { ChatroomViewModel } from '../ChatroomViewModel';
import type { Opening } from './createPartners';
import { listenTo } from './listenTo';

/** A conversation that is shown, or that still has something to send. */
interface Kept {
  model: ChatroomViewModel;
  /** How many screens show it. */
  screens: number;
  subscriptions: Subscription[];
  /** The server was asked before the screen opened. */
  isExpected?: boolean;
}

/** Time for a screen to open. */
const OPENING_MS = 3_000;

const kept = new Map<string, Kept>();
const nameOf = ({ kind, id }: ChatRoom) => `${kind} ${id}`;

function drop(name: string): void {
  const { model, subscriptions } = kept.get(name) ?? {};
  removeAll(subscriptions ?? []);
  model?.rest();
  kept.delete(name);
}
forgetAtLogout(() => {
  for (const [name, { model }] of kept) {
    // Whatever still runs there finds nothing more to send.
    model.messages.change(() => []);
    drop(name);
  }
});

/** The conversation in a room. Reopening finds unsent entries again, and two screens share one model. */
export function conversationIn(room: ChatRoom, opening: Opening): ChatroomViewModel {
  const held = kept.get(nameOf(room));
  if (!held) return new ChatroomViewModel(room, opening);
  if (held.screens === 0) held.model.reopen(opening);
  return held.model;
}

/** The conversation for a screen's properties. */
export const conversationOf = (props: ChatroomProps): ChatroomViewModel =>
  conversationIn(
    { kind: roomKindOf(props), id: props.roomId },
    { roomCall: props.roomCall || undefined, isFromHost: props.sendMessageFromAngel },
  );

/** Keeps a conversation up to date while a screen shows it. Returns how to end that. */
export function attend(model: ChatroomViewModel): () => void {
  const name = nameOf(model.room);
  const isNeeded = () => Boolean(kept.get(name)?.screens) || model.hasMail();
  const own = kept.get(name) ?? { model, screens: 0, subscriptions: [] };
  if (!kept.has(name)) {
    kept.set(name, own);
    own.subscriptions = [
      ...listenTo(model),
      EventBus.addListener('NewsMissed', () => (isNeeded() ? model.renew() : drop(name))),
      // Unsent entries go out once the connection is back.
      EventBus.addListener('SocketManagerState', (state) => {
        if (state === 'connect' && model.hasMail()) model.renew();
      }),
    ];
  }
  own.screens += 1;
  if (!own.isExpected) model.renew();
  own.isExpected = false;
  return () => {
    own.screens -= 1;
    if (!isNeeded()) drop(name);
  };
}

// Asks the server while the screen is still being drawn.
EventBus.addListener('ConversationOpens', (props) => {
  const model = conversationOf(props);
  const leave = attend(model);
  const own = kept.get(nameOf(model.room));
  if (own) own.isExpected = true;
  setTimeout(() => {
    if (own) own.isExpected = false;
    leave();
  }, OPENING_MS);
});
