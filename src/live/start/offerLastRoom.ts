/*
 * Offers the member, on the main screen, a way back to the stream they hosted or the seat they
 * held. A remembered room goes first; only without one is the stored seat looked up. A stream that
 * is still hosted elsewhere is watched instead, and its loss leads back into the same function. As
 * the lookups take time, whether the member is free is asked again before a dialog opens.
 */
import { ApiClient } from '@/api/ApiClient';
import { isMemberFree } from '@/core/mainScreen/isMemberFree';
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import type { Occasion } from '@/core/mainScreen/Occasion';
import { UserTabs } from '@/core/mainScreen/UserTabs';
import { quietly } from '@/core/quietly';
import type { Id } from '@/core/session/state';
import type { Navigator } from '@/platform/navigator/types';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { joinAngelRadio, lastRoom, restoreAngelRadio } from '../openLiveRoom';
import { takesSeat } from '../seats/seating';
import { forgetSeat, storedSeat } from '../seats/storedSeat';

type Dialogs = Awaited<ReturnType<typeof catalog>>;
type Database = ReturnType<Awaited<ReturnType<typeof realtime>>['sharedInstance']>;

const client = ApiClient.sharedInstance();

/** A phone that has lost its network for a moment is back by then. */
const CALM_MS = 2_000;

/**
 * The import runs at the first call, not when this module loads; later calls get the same module.
 */
const realtime = async () => (await import('@/realtime/FirebaseManager')).FirebaseManager;

function offerStream(roomHistoryId: Id, navigator: Navigator, dialogs: Dialogs): void {
  // Runs when the offer is refused. The host is looked up again, as the dialog may have been open
  // for long.
  async function end() {
    const database = (await realtime()).sharedInstance();
    // Another phone may have resumed the stream.
    if (await database.isHosted(roomHistoryId)) return;
    database.hostLeaveRadioRoom(roomHistoryId);
    await client.endStream({ room_history_id: roomHistoryId });
  }
  dialogs.restoreBroadcastingDialog({
    navigator,
    restoreAction: () => restoreAngelRadio({ navigator, roomHistoryId }),
    cancelAction: () => quietly(end),
  });
}

/** Offers a seat only if the room still has it. */
async function offerSeat(navigator: Navigator, dialogs: Dialogs): Promise<boolean> {
  const kept = await storedSeat();
  if (!kept) return false;
  const { roomHistoryId, memberId, host } = kept;
  const { checkUserOnMic, removeUserOnMic } = await realtime();
  const seat = await checkUserOnMic(roomHistoryId, memberId);
  // A seat that no longer counts is forgotten, so that it is not asked about again.
  if (!takesSeat(seat)) {
    await forgetSeat();
    return false;
  }
  // The member may have become busy during the lookups. The stored seat stays, so a later offer
  // can still find it.
  if (!isMemberFree()) return false;
  async function leave() {
    removeUserOnMic(roomHistoryId, memberId);
    await forgetSeat();
  }
  dialogs.restoreBroadcastingDialog({
    navigator,
    type: 'on_mic_user',
    restoreAction: () => joinAngelRadio(host, navigator, { isRestore: true }),
    cancelAction: () => quietly(leave),
  });
  return true;
}

/**
 * Shared by all calls, so that a new watch replaces the one before. Does nothing until the first
 * watch.
 */
let stopWatching = () => {};
/** Offers the stream as soon as the phone that hosts it has gone. */
function watch(database: Database, roomHistoryId: Id, screen: MainScreen): void {
  stopWatching();
  stopWatching = database.onHostGone(roomHistoryId, () => {
    stopWatching();
    screen.after(CALM_MS, () => quietly(() => offerLastRoom(screen)));
  });
  // Looks up `stopWatching` when the screen ends, not now, and so stops the latest watch.
  screen.keep({ remove: () => stopWatching() });
}

/** Offers a stream or seat that was lost in a crash or reload, or with another phone. */
export const offerLastRoom: Occasion = async (screen) => {
  const { navigator } = screen;
  if (!UserTabs.isOLLiveTabExist()) return false;
  const last = await lastRoom();
  const dialogs = await catalog();
  if (!isMemberFree()) return false;
  if (last === undefined) return offerSeat(navigator, dialogs);
  const database = (await realtime()).sharedInstance();
  const isElsewhere = await database.isHosted(last);
  if (!isMemberFree()) return false;
  if (isElsewhere) watch(database, last, screen);
  else offerStream(last, navigator, dialogs);
  // False while another phone hosts, since no dialog was shown.
  return !isElsewhere;
};
