/*
 * Checks the words for a last-seen time on both sides of each limit. The limits are inclusive:
 * 3600 seconds still give 60 min, 3601 give 1 hr.
 */
import { loadStrings } from '@/i18n/Strings';
import { statusParser } from './onlineStatus';

beforeAll(() => loadStrings('en'));
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it.each([
  [-5, 'Active'],
  [60, 'Active'],
  [61, 'Last seen 1 min ago'],
  [3600, 'Last seen 60 min ago'],
  [3601, 'Last seen 1 hr ago'],
  [86_400, 'Last seen 24 hr ago'],
  [86_401, 'Last seen 1 d ago'],
  [2_592_000, 'Last seen 30 d ago'],
  [2_592_001, ''],
])('%s seconds ago', (seconds, text) => {
  expect(statusParser(Date.now() - 1000 * seconds)).toBe(text);
});
