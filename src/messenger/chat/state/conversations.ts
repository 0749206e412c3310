import { removeAll, type Subscription } from '@/core/EventBus';
import { forgetAtLogout } from '@/core/session/forget';
import { afterAbsence } from '../../state/afterAbsence';
import type { ChatRoom } from './ChatRoom';
import { ChatroomViewModel } from './ChatroomViewModel';
import type { Opening } from './createPartners';
import { listenTo } from './listenTo';

/** A conversation that is shown, or that still has something to send. */
interface Kept {
  model: ChatroomViewModel;
  /** How many screens show it. */
  screens: number;
  subscriptions: Subscription[];
}

const kept = new Map<string, Kept>();
const nameOf = ({ kind, id }: ChatRoom) => `${kind} ${id}`;

function drop(name: string): void {
  const { model, subscriptions } = kept.get(name) ?? {};
  removeAll(subscriptions ?? []);
  model?.rest();
  kept.delete(name);
}
forgetAtLogout(() => [...kept.keys()].forEach(drop));

/** The conversation in a room. Whoever comes back finds what was not sent yet, and two screens share one. */
export function conversationIn(room: ChatRoom, opening: Opening): ChatroomViewModel {
  const held = kept.get(nameOf(room));
  if (!held) return new ChatroomViewModel(room, opening);
  if (held.screens === 0) held.model.reopen(opening);
  return held.model;
}

/** Keeps a conversation true for as long as a screen shows it. Answers how to end that. */
export function attend(model: ChatroomViewModel): () => void {
  const name = nameOf(model.room);
  const isNeeded = () => Boolean(kept.get(name)?.screens) || model.hasMail();
  const own = kept.get(name) ?? { model, screens: 0, subscriptions: [] };
  if (!kept.has(name)) {
    kept.set(name, own);
    own.subscriptions = [
      ...listenTo(model),
      afterAbsence(() => (isNeeded() ? model.renew() : drop(name))),
    ];
  }
  own.screens += 1;
  model.renew();
  return () => {
    own.screens -= 1;
    if (!isNeeded()) drop(name);
  };
}
