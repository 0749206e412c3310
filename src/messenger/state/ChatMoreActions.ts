/*
 * Decides which actions a conversation offers and carries out the one picked from a sheet. The
 * conversation's kind and state select items from a table, and `more` pairs each item with its
 * text and its act. Muting a conversation and blocking its partner each end in an event with the
 * new state, so that lists can follow without loading anew. Failures of mailing, muting and
 * reporting end in an alert.
 */
import { ApiClient } from '@/api/ApiClient';
import { changeOnce } from '@/core/changeOnce';
import { EventBus } from '@/core/EventBus';
import { isInKR } from '@/core/session/languages';
import type { Id } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { Room } from '@/models/Room';
import type { User } from '@/models/User';
import { alert } from '@/platform/alerts';
import type { Navigator } from '@/platform/navigator/types';
import { ActionSheet } from '@/ui/dialogs/ActionSheet';
import { Alerts } from '@/ui/dialogs/Alerts';
import { askForReason, type Reason } from '@/ui/members/askForReason';
import { blockMember } from '@/ui/members/blockMember';
import type { RoomKind } from '../chat/ChatRoom';
import { learnStates } from './mutedRooms';

interface RoomStateChange {
  /** One of `Room.State`. */
  value: string;
  roomId: Id;
  mode?: string;
}

declare module '@/core/EventBus' {
  interface Events {
    /** The member has muted a conversation, or blocked its partner. */
    userStateChanged: RoomStateChange;
    /**
     * Clans number their rooms separately, so they have their own event: the same number may also
     * belong to a conversation of two.
     */
    groupRoomStateChanged: RoomStateChange;
  }
}

/** The conversation's fields that the sheet needs. */
export interface ActedRoom {
  id: Id;
  state?: string;
  mode?: string;
  other?: User;
  /** For random text chats: whether the partner is known. */
  randomTextChatRoomState?: string;
}

type Item = 'mail' | 'mute' | 'unmute' | 'report' | 'block';

/**
 * `Block` marks a muted conversation. A blocked partner is told as `Deleted` instead.
 */
const { Normal, Block, BeUnfriended, Deleted, Left } = Room.State;

/** By the conversation's state; `other` is for all remaining ones. */
const offers: Record<RoomKind, Partial<Record<string, Item[]>> & { other: Item[] }> = {
  pair: {
    [Normal]: ['mute', 'report', 'block'],
    [Block]: ['unmute', 'report', 'block'],
    [BeUnfriended]: ['report', 'block'],
    other: ['report'],
  },
  clan: { [Normal]: ['mute'], [Block]: ['unmute'], other: [] },
  randomText: { [BeUnfriended]: [], other: ['report'] },
};

/** In Korea the history can be mailed, too. */
function itemsFor({ state = '' }: Pick<ActedRoom, 'state'>, kind: RoomKind): Item[] {
  if (state === Left) return [];
  // The `??` keeps an empty list, so a random text chat in `BeUnfriended` offers nothing of its
  // own, while a state without a row falls back to `other`. A pair in `Deleted`, for example, gets
  // just `report`, or `mail` and `report` in Korea.
  const items = offers[kind][state] ?? offers[kind].other;
  return isInKR() ? ['mail', ...items] : items;
}

/**
 * A function, so that the shared client is looked up at each use and not while the module loads.
 */
const client = () => ApiClient.sharedInstance();

function mute({ id, mode }: ActedRoom, kind: RoomKind, block: boolean): Promise<void> {
  const state = block ? Block : Normal;
  const change = { value: state, roomId: id, mode };
  // Returns before `learnStates` can see a clan's number, which would otherwise mute the pair
  // conversation that has the same one.
  if (kind === 'clan')
    return changeOnce(client().blockGroupRoom, [{ group_room_id: id, block }], {
      which: id,
      show: () => EventBus.emit('groupRoomStateChanged', change),
    });
  return changeOnce(client().blockRoom, [{ id, block }], {
    which: id,
    // The event changes what is on display; `learnStates` keeps the muted set in step, by which
    // `tellChatNews` silences notices. Random text chats have no mute item, so the id here is a
    // pair's.
    show() {
      EventBus.emit('userStateChanged', change);
      learnStates([{ id: Number(id), state }]);
    },
  });
}

function report({ id }: ActedRoom, kind: RoomKind, navigator: Navigator): void {
  // Catches its own errors, so a failed request is shown as an alert and `send` still resolves for
  // the dialog that called it.
  const send = async (reason: Reason) => {
    try {
      if (kind === 'randomText')
        await client().reportRandomTextChatRoom({ random_text_room_id: id, ...reason });
      else await client().reportRoom({ id, ...reason });
      Alerts.alert(Strings.reportSuccess, Strings.reportSuccessDesc, Strings.ok);
    } catch (error) {
      Alerts.failure(error);
    }
  };
  askForReason({ title: Strings.matchReportTitle, send }, navigator);
}

function blockPartner({ id, mode, other }: ActedRoom): void {
  // Handed to `blockMember` as a callback, so neither the event nor the success message comes from
  // merely confirming the question.
  const blocked = () => {
    EventBus.emit('userStateChanged', { value: Deleted, roomId: id, mode });
    Alerts.alert(Strings.unfriendStarSuccess, '', Strings.confirm);
  };
  alert(Strings.chatRoomViewV2_unfriendStarTitle, Strings.chatRoomViewV2_confirmUnfriendStar, [
    { text: Strings.cancel, style: 'cancel' },
    {
      text: Strings.unfriendStar,
      style: 'destructive',
      onPress: () => void blockMember(other?.id ?? '', blocked),
    },
  ]);
}

export const ChatMoreActions = {
  // Asks the same `itemsFor` as `more`, so a button shown by this answer can't lead to an empty
  // sheet.
  isOffered: (room: Pick<ActedRoom, 'state'>, kind: RoomKind): boolean =>
    itemsFor(room, kind).length > 0,

  /** Opens the sheet of a conversation's actions. */
  more(room: ActedRoom, kind: RoomKind, navigator: Navigator): void {
    const tryTo = (action: Promise<void>) => action.catch(Alerts.failure);
    const actions: Record<Item, { text: string; act: () => void }> = {
      mail: {
        text: Strings.chatroomViewV2_downloadChatHistory,
        // The mailing code is loaded on the first tap. The import is inside `tryTo`, so a failure
        // to load is alerted like a failed request.
        act: () =>
          tryTo(import('../chat/mailHistory').then(({ mailHistory }) => mailHistory(room, kind))),
      },
      mute: { text: Strings.block, act: () => tryTo(mute(room, kind, true)) },
      unmute: { text: Strings.unblock, act: () => tryTo(mute(room, kind, false)) },
      report: { text: Strings.reportRoom2, act: () => report(room, kind, navigator) },
      block: { text: Strings.unfriendStar, act: () => blockPartner(room) },
    };
    // Texts and acts come from this one array, so the index that the sheet reports fits both. An
    // index outside of it does nothing.
    const items = itemsFor(room, kind).map((item) => actions[item]);
    if (items.length === 0) return;
    ActionSheet.show(
      {
        title: kind === 'pair' ? room.other?.name : undefined,
        items: items.map(({ text }) => text),
        destructiveButtonIndex: items.length === 3 ? 2 : undefined,
      },
      (index) => items[index]?.act(),
      navigator,
    );
  },
};
