/*
 * Tests how recorded steps travel from memory to storage and from there to the server, with fake
 * time and a mocked upload. The store is shared by all tests, so each one starts with empty
 * storage and new polling, and stops the polling at its end.
 */
import { ApiClient } from '@/api/ApiClient';
import { forgetSession } from '@/core/session/forget';
import { storage } from '@/platform/storage';
import { CallRecordStore } from './CallRecordStore';

const KEY = 'RECORD_KEY';
/**
 * A step is expected in storage after `FLUSH` and at the server after `BATCH`.
 */
const FLUSH = 3_000;
const BATCH = 20_000;

const store = CallRecordStore.sharedInstance();
const send = jest.fn();
// Replaced on the shared client, so the store's uploads end up in `send`.
ApiClient.sharedInstance().recordMateBatch = send;

/**
 * A row is id, step, time and kind; most tests compare only the step.
 */
const steps = (rows: unknown[][]) => rows.map(([, step]) => step);
const stored = async () => steps(JSON.parse((await storage.get(KEY)) ?? '[]'));
const sent = () => send.mock.calls.map(([rows]) => steps(rows));
const wait = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);

beforeEach(async () => {
  // The fixed clock makes times exact: a row carries the moment of recording, not that of the
  // upload 20 seconds later.
  jest.useFakeTimers({ now: Date.parse('2026-05-01T12:00:00Z') });
  send.mockReset().mockResolvedValue({});
  await storage.remove(KEY);
  store.startPolling();
});
afterEach(() => {
  store.stopPolling();
  jest.useRealTimers();
});

test('steps travel by number where they have one, with their time and kind', async () => {
  store.recordMate(5, 'flee_event');
  store.recordMate(5, 'decline_match');
  store.recordRoom(8, 'callEnded');
  await wait(BATCH);
  const at = '2026-05-01T12:00:00.000Z';
  expect(send.mock.calls).toEqual([
    [
      [
        [5, 31, at, 'M'],
        [5, 'decline_match', at, 'M'],
        [8, 10, at, 'R'],
      ],
    ],
  ]);
  expect(await stored()).toEqual([]);
});

test('what comes during an upload stays for the next one', async () => {
  let finish = (_: unknown) => {};
  // This upload stays open until `finish` is called, so the test can record a step in the middle
  // of it.
  send.mockReturnValueOnce(new Promise((resolve) => (finish = resolve)));
  store.recordRoom(8, 'call');
  await wait(BATCH);
  store.recordRoom(8, 'connected');
  // A slow upload is not repeated in parallel.
  await wait(BATCH);
  expect(sent()).toEqual([[1]]);
  finish({});
  await wait(0);
  // Only the uploaded row 1 is removed. Clearing the whole storage here would lose row 2.
  expect(await stored()).toEqual([2]);
  await wait(BATCH);
  expect(sent()).toEqual([[1], [2]]);
});

test('a failed upload is made up for by the next, with what came since', async () => {
  send.mockRejectedValueOnce(new Error('offline'));
  store.recordRoom(8, 'call');
  await wait(BATCH);
  store.recordRoom(8, 'hanguped');
  await wait(BATCH);
  // Row 1 stays stored after the failure and goes out again, ahead of row 6.
  expect(sent()).toEqual([[1], [1, 6]]);
  expect(await stored()).toEqual([]);
});

test('a full disk loses nothing', async () => {
  jest.spyOn(storage, 'set').mockRejectedValueOnce(new Error('full'));
  store.recordRoom(8, 'call');
  await wait(FLUSH);
  // The failed write leaves storage empty, so the step must survive in memory until the next
  // flush.
  expect(await stored()).toEqual([]);
  await wait(FLUSH);
  expect(await stored()).toEqual([1]);
});

// Text that is no JSON, JSON that is no list, and null: none may keep a new step from being
// stored.
test.each(['{broken', '{"rows":1}', 'null'])(
  'damaged rows (%s) are overwritten',
  async (damage) => {
    await storage.set(KEY, damage);
    store.recordRoom(8, 'accept');
    await wait(FLUSH);
    expect(await stored()).toEqual([34]);
  },
);

test('polling that is started twice runs once, and stops', async () => {
  store.startPolling();
  store.recordRoom(8, 'call');
  await wait(BATCH);
  expect(sent()).toEqual([[1]]);
  store.stopPolling();
  store.recordRoom(8, 'hangup');
  await wait(BATCH);
  // After the stop, a new step does not even reach storage.
  expect(await stored()).toEqual([]);
});

test('without anything to report it rests until the next step', async () => {
  store.recordRoom(8, 'call');
  await wait(2 * BATCH);
  const look = jest.spyOn(storage, 'get');
  await wait(3 * BATCH);
  // Idle polling must not read storage at all; the next recorded step sets it going again.
  expect(look).not.toHaveBeenCalled();
  store.recordRoom(8, 'hangup');
  await wait(BATCH);
  expect(sent().at(-1)).toEqual([8]);
});

test('the next account does not report the steps of the last', async () => {
  store.recordRoom(8, 'call');
  await wait(FLUSH);
  // The first step is in storage by now and this one only in memory, so forgetting has to clear
  // both.
  store.recordRoom(8, 'hangup');
  await forgetSession();
  await wait(BATCH);
  expect(sent()).toEqual([]);
});
