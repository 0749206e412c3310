/*
 * Shows an administrator a sheet of moves for one live room and sends the chosen rank to the
 * server. The place is taken among the listed rows with a room when the sheet opens, and the
 * chosen move turns it into a rank. The list on the screen isn't reordered here.
 */
import { ApiClient } from '@/api/ApiClient';
import { hasRoom } from '@/core/hasRoom';
import { sameId } from '@/core/sameId';
import { session } from '@/core/session/state';
import { ActionSheet } from '@/ui/dialogs/ActionSheet';
import { Alerts } from '@/ui/dialogs/Alerts';
import type { Pressed } from './Pressed';
import { starList } from './starLists';

const MINUTES = 180;

/** Only for administrators, in their language. */
const places: readonly [text: string, rank: (place: number) => number][] = [
  ['置頂', () => 1],
  ['置底', () => 9999],
  ['上拉 10 ⬆️', (place) => Math.max(1, place - 10)],
  ['下拉 10 ⬇️', (place) => place + 10],
];

async function rank(id: number, to: number): Promise<void> {
  const request = { user_id: id, rank: to, expire_minutes: MINUTES };
  const { status, message } = await ApiClient.sharedInstance().setLiveListRank(request);
  // A reply that carries a status is shown to the administrator; a rejected request goes to
  // `Alerts.failure` instead.
  if (status) Alerts.alert(message ?? '');
}

/** Lets an administrator move a live room in all members' lists. */
export function rankRoom({ member: { id }, contentType, navigator }: Pressed): void {
  if (!session.user?.isAdmin || id === undefined) return;
  const rooms = starList(contentType).get().rows.filter(hasRoom);
  const place = rooms.findIndex((room) => sameId(room.id, id));
  const choose = (index: number) => {
    // From place 4, ten up would be -6 and is held at 1, while ten down gives 14. An index without
    // an entry sends nothing.
    const to = places[index]?.[1](place);
    if (to !== undefined) rank(id, to).catch(Alerts.failure);
  };
  ActionSheet.show({ items: places.map(([text]) => text) }, choose, navigator);
}
