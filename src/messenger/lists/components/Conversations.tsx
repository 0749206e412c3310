/*
 * Draws one of the manager's lists of conversations with its head, its empty state and, where
 * configured, a button for random text chat. Rooms with one particular account are kept from view
 * but remain among the list's rows. Their unread messages are therefore marked as read here, since
 * the member has no row to open them from.
 */
import { useEffect } from 'react';
import { quietly } from '@/core/quietly';
import { sameId } from '@/core/sameId';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { findFriends } from '@/match/findFriends';
import type { Navigator } from '@/platform/navigator/types';
import { EmptyState } from '@/ui/EmptyState';
import { PagedListView } from '@/ui/PagedListView';
import { callsOf, roomKindOf } from '../../chat/ChatRoom';
import type { ListedRoom } from '../ListedRoom';
import { type ChatListType, ListType, type RecordListManager } from '../state/RecordListManager';
import { ListHead } from './ListHead';
import { RandomTextChatButton } from './RandomTextChatButton';
import { RecordRow } from './RecordRow';

/** An account of the service's own, whose conversations are not shown. */
const HIDDEN = 2;
/**
 * A pair room whose partner has the id 2 is hidden, while a group room is shown whoever `other`
 * is.
 */
const isShown = ({ isGroupRoom, other }: ListedRoom) => isGroupRoom || !sameId(other?.id, HIDDEN);

interface ConversationsProps {
  type: ChatListType;
  manager: RecordListManager;
  navigator: Navigator;
  isSilent: boolean;
  onPress: (room: ListedRoom) => void;
  onLongPress: (room: ListedRoom) => void;
}

export function Conversations(props: ConversationsProps) {
  const me = useUser();
  const { type, manager, navigator, isSilent, onPress, onLongPress } = props;
  const list = manager.lists[type];
  const { rows } = list.use();
  const isProfessional = type === ListType.Professional;

  // Takes one room at a time: when its count has gone to 0, the next render finds the next. A
  // missing count becomes NaN, which is not above 0, so such a room is passed over.
  const unseen = rows.find((room) => !isShown(room) && Number(room.unreadCount) > 0);
  useEffect(() => {
    if (!unseen) return;
    const id = unseen.id ?? 0;
    quietly(() => callsOf({ kind: roomKindOf(unseen), id }).markRead(id));
    // The list is marked as well, without waiting for the service, so that this room stops being
    // found as `unseen`.
    manager.markRead(type, id);
  }, [unseen, manager, type]);

  // This may be undefined. The empty state then gets no action, and the random chat button is not
  // dimmed even when there are no rows.
  const start = findFriends(navigator);
  return (
    <>
      <PagedListView
        list={list}
        shows={isShown}
        draw={(room) => (
          <RecordRow
            room={room}
            isProfessional={isProfessional}
            onPress={onPress}
            onLongPress={onLongPress}
          />
        )}
        head={
          <ListHead
            type={type}
            navigator={navigator}
            hasRooms={rows.length > 0}
            isSilent={isSilent}
          />
        }
        empty={
          isProfessional ? (
            <EmptyState picture="img_match_cat" title={Strings.noRecordWithStars} action={start} />
          ) : (
            <EmptyState
              picture="img_match_cat"
              title={Strings.flatListView_noListTitle}
              text={Strings.flatListView_noListDesc}
              action={start}
            />
          )
        }
      />
      {me?.textMatchConfig?.enabled && (
        <RandomTextChatButton
          navigator={navigator}
          isDim={rows.length === 0 && start !== undefined}
        />
      )}
    </>
  );
}
