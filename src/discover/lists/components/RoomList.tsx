/*
 * Lists the conversations into which a given live room can be shared, and shares it on a press.
 * Each row gets a `share` that sends the room, marks the row in the list as shared and then
 * confirms it with a hint.
 */
import { useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import { createPagedList } from '@/core/createPagedList';
import type { Id } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import type { Room } from '@/models/Room';
import { EmptyState } from '@/ui/EmptyState';
import { MemberRowSkeleton } from '@/ui/members/MemberRow';
import { PagedListView } from '@/ui/PagedListView';
import { useTell } from '@/ui/useTell';
import { shareInto } from '../state/shareInto';
import { RoomRow } from './RoomRow';

const PAGE = 30;

/**
 * The live room's id goes along with every page request, next to the paging values.
 */
const roomsFor = (stream_room_id: Id) =>
  createPagedList<Room>({
    fetch: (page) => ApiClient.sharedInstance().fetchNormalRooms({ ...page, stream_room_id }),
    keyOf: ({ id }) => id,
    limit: PAGE,
  });

/** The conversations into which a live room can be shared. */
export function RoomList({ roomHistoryId }: { roomHistoryId: Id }) {
  const [list] = useState(() => roomsFor(roomHistoryId));
  const { tell, hint } = useTell();

  async function share(room: Room) {
    // The mark is set by the callback, not after the await, because the share can also succeed
    // after this promise has rejected. In that case the row still changes, but the hint below is
    // not shown.
    await shareInto(room, roomHistoryId, () => list.update(room.id, { isShared: true }));
    tell(Strings.liveStreamSettingShared, 'icon_check');
  }
  return (
    <>
      <PagedListView
        list={list}
        draw={(room) => <RoomRow room={room} share={() => share(room)} />}
        skeleton={<MemberRowSkeleton />}
        rowHeight={64}
        empty={<EmptyState picture="img_match_cat" title={Strings.liveStreamShareListEmpty} />}
      />
      {hint}
    </>
  );
}
