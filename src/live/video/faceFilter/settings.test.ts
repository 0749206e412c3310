/*
 * Runs the face filter settings against the real module tables, with the engine call swapped for a
 * recorder. Each test builds or stores a record, lets the settings code work on it, and compares
 * what comes back with the key and value pairs that were sent.
 */
import { Constants } from '@/core/Constants';
import { storage } from '@/platform/storage';
import {
  changeLooks,
  type FaceFilterRecord,
  getAutoModeValue,
  isSet,
  resetLooks,
  syncFaceFilterSetting,
} from './settings';
import { FUModules, FUModuleType } from './state/modules';

/**
 * Jest lifts jest.mock above the other statements and lets its factory use outer variables only
 * when their names start with "mock", so the prefix must stay.
 */
const mockSent: [key: string, value: number][] = [];
jest.mock('@/platform/calling', () => ({
  calling: {
    updateFaceFilter: ({ key, value }: { key: string; value: number }) =>
      void mockSent.push([key, value]),
  },
}));

const { Skin, Shape, Filter } = FUModuleType;
const changed = (record: FaceFilterRecord, module: FUModuleType) =>
  FUModules[module].filter((item) => isSet(module, item, record)).map(({ key }) => key);
/**
 * A string is stored as it is, so that a test can keep text that is not valid JSON.
 */
const keep = (record: unknown) =>
  storage.set(
    Constants.FACE_FILTER_SETTING,
    typeof record === 'string' ? record : JSON.stringify(record),
  );

beforeEach(async () => {
  mockSent.length = 0;
  await storage.remove(Constants.FACE_FILTER_SETTING);
});

test('members who have chosen nothing look as suits most', async () => {
  const record = await syncFaceFilterSetting();
  // Seven skin rows have an automatic value, but FineSmooth's 6 equals its default and doesn't
  // count as changed. With three shape rows that makes 6 + 3 = 9 values sent.
  expect(changed(record, Skin)).toHaveLength(6);
  expect(changed(record, Shape)).toHaveLength(3);
  expect(changed(record, Filter)).toEqual([]);
  expect(mockSent).toHaveLength(9);
  expect(mockSent).toContainEqual(['FUBeautySkinItemWhiten', 0.7]);
});

// The first text fails to parse, the next two lack the skin module, and in the last one the entry
// 1 has no finite value.
test.each(['{', '[]', '{"FUModuleTypeFilter":{}}', '{"FUModuleTypeBeautySkin":{"a":1}}'])(
  'a record that says %s is as good as none',
  async (text) => {
    await keep(text);
    expect(await syncFaceFilterSetting()).toEqual(getAutoModeValue());
  },
);

test('a second filter takes the place of the first, and comes back with its strength', async () => {
  const first = changeLooks({ [Skin]: {}, [Shape]: {}, [Filter]: {} }, Filter, 'ziran1', 1);
  const second = changeLooks(first, Filter, 'heibai1', 0.4);
  expect(changed(second, Filter)).toEqual(['heibai1']);
  await keep(second);
  // changeLooks has already sent both filters; only what the sync sends should be compared.
  mockSent.length = 0;
  await syncFaceFilterSetting();
  expect(mockSent).toEqual([['heibai1', 0.4]]);
});

test('a reset takes back what was changed, and nothing else', () => {
  // Ruddy is stored at 0, which is its default, so the reset sends nothing for it.
  const skin = { FUBeautySkinItemFineSmooth: { value: 2 }, FUBeautySkinItemRuddy: { value: 0 } };
  const record = { [Skin]: skin, [Shape]: {}, [Filter]: { ziran1: { value: 0.3 } } };
  const plain = resetLooks(resetLooks(record, Skin), Filter);
  expect(mockSent).toEqual([
    ['FUBeautySkinItemFineSmooth', 6],
    ['ziran1', 1],
    ['origin', 0],
  ]);
  expect([plain[Skin], plain[Filter]]).toEqual([{}, {}]);
});
