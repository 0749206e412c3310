import { ApiClient } from '@/api/ApiClient';
import { Constants } from '@/core/Constants';
import { forgetAtLogout } from '@/core/session/forget';
import type { Id } from '@/core/session/state';
import { serviceNow } from '@/core/time/serviceClock';
import { entryKinds } from '@/models/entryKinds';
import { storage } from '@/platform/storage';

/** The server's numbers for some steps of a call. The others are sent by name. */
const TYPE = {
  call: 1,
  connected: 2,
  yes: 3,
  no: 4,
  block: 5,
  hanguped: 6,
  stop_connecting: 7,
  hangup: 8,
  'Connection-new': 9,
  'Connection-checking': 10,
  'Connection-connected': 11,
  'Connection-completed': 12,
  'Connection-failed': 13,
  'Connection-disconnected': 14,
  'Connection-closed': 15,
  'Connection-other-state': 16,
  'Gathering-new': 17,
  'Gathering-gathering': 18,
  'Gathering-complete': 19,
  'Gathering-other-state': 20,
  'Signaling-stable': 21,
  'Signaling-have-local-offer': 22,
  'Signaling-have-remote-offer': 23,
  'Signaling-have-local-pranswer': 24,
  'Signaling-have-remote-pranswer': 25,
  'Signaling-closed': 26,
  'Signaling-other-state': 27,
  send_webrtc_failed: 28,
  receive_webrtc_failed: 29,
  flee: 30,
  flee_event: 31,
  incoming: 32,
  stop_dail: 33,
  accept: 34,
  decline: 35,
  /** The same number as in chats. */
  callEnded: entryKinds.callEnded.pair[0],
} as const;

export type CallStep =
  keyof typeof TYPE | 'oncall' | 'decline_match' | 'Connection-agora_user_offline';

/** R is a call between members who know each other, M a match. */
type Row = [id: Id | undefined, step: number | string, at: string, kind: 'R' | 'M'];

const RECORD_KEY = 'RECORD_KEY';
const FLUSH_SECOND = 3;

const numbered = (step: CallStep) => (step in TYPE ? TYPE[step as keyof typeof TYPE] : step);

async function storedRows(): Promise<Row[]> {
  const text = await storage.get(RECORD_KEY);
  try {
    const rows = JSON.parse(text ?? '[]');
    return Array.isArray(rows) ? rows : [];
  } catch {
    // A damaged store would keep all later steps from being sent.
    return [];
  }
}

const store = (rows: Row[]) => storage.set(RECORD_KEY, JSON.stringify(rows));

function createCallRecordStore() {
  /** Not stored yet. */
  let list: Row[] = [];
  let isPolling = false;
  let timers: ReturnType<typeof setInterval>[] = [];
  let isUploading = false;
  /** Resolves when the store is free. Only one operation may run, since it reads and rewrites all rows. */
  let storeIsFree: Promise<unknown> = Promise.resolve();

  function inTurn(change: () => Promise<unknown>) {
    // After a failure the next run tries again.
    storeIsFree = storeIsFree.then(change).catch(() => {});
    return storeIsFree;
  }

  const flush = () =>
    inTurn(async () => {
      const rows = [...list];
      if (rows.length === 0) return;
      await store([...(await storedRows()), ...rows]);
      list = list.slice(rows.length);
    });

  async function upload() {
    // A second upload of the same rows would also remove later ones.
    if (isUploading) return;
    isUploading = true;
    try {
      const rows = await storedRows();
      if (rows.length === 0) return await rest();
      await ApiClient.sharedInstance().recordMateBatch(rows);
      await inTurn(async () => store((await storedRows()).slice(rows.length)));
    } catch {
      // The next batch contains the same rows.
    } finally {
      isUploading = false;
    }
  }

  function stopTimers() {
    for (const timer of timers) clearInterval(timer);
    timers = [];
  }

  function startTimers() {
    stopTimers();
    timers = [
      setInterval(upload, Constants.BATCH_SECOND * 1000),
      setInterval(flush, FLUSH_SECOND * 1000),
    ];
  }

  /** Stops the timers between calls, when all steps were sent. */
  const rest = () =>
    inTurn(async () => {
      const { length } = await storedRows();
      if (length + list.length === 0) stopTimers();
    });

  // The next account must not report these steps.
  forgetAtLogout(() => {
    list = [];
    return inTurn(() => storage.remove(RECORD_KEY));
  });

  function record(id: Id | undefined, step: CallStep, kind: Row[3]) {
    list.push([id, numbered(step), new Date(serviceNow()).toISOString(), kind]);
    if (isPolling && timers.length === 0) startTimers();
  }

  return {
    recordRoom: (callId: Id | undefined, step: CallStep) => record(callId, step, 'R'),
    recordMate: (mateId: Id | undefined, step: CallStep) => record(mateId, step, 'M'),
    startPolling() {
      isPolling = true;
      startTimers();
    },
    stopPolling() {
      isPolling = false;
      stopTimers();
    },
  };
}

let instance: ReturnType<typeof createCallRecordStore> | undefined;

/** Records the steps of calls and matches, and sends them in batches. */
export const CallRecordStore = {
  TYPE,
  sharedInstance() {
    instance ??= createCallRecordStore();
    return instance;
  },
};
