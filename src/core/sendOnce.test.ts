import { ServerError } from '@/api/ServerError';
import { loadStrings } from '@/i18n/Strings';
import { request } from '@/platform/http';
import { Unreached } from '@/platform/SpokenError';
import { storage } from '@/platform/storage';
import { Constants } from './Constants';
import { EventBus } from './EventBus';
import { openWishes } from './openWishes';
import { isUnanswered, sendOnce } from './sendOnce';
import { keyedService } from './testing/keyedService';
import { DAY } from './time/units';

jest.mock('@/platform/http', () => ({ request: jest.fn() }));

let deeds: string[];
const { line, operation: buy } = keyedService((what: string) => {
  deeds.push(what);
  return what;
});
beforeAll(() => loadStrings('en'));
const told = jest.fn();
EventBus.addListener('DoneAfterAll', told);

beforeEach(() => {
  deeds = [];
  line.length = 0;
  told.mockClear();
});

const settled = () => openWishes.settle();

it('tells the truth though no answer came: done, or not done and never to be', async () => {
  line.push('lost');
  expect(await sendOnce(buy, ['a hat'])).toBe('a hat');
  line.push('masked');
  expect(await sendOnce(buy, ['a hat'])).toBe('a hat');
  line.push('cut');
  await expect(sendOnce(buy, ['a hat'])).rejects.toThrow(Unreached);
  expect(isUnanswered(buy)).toBe(false);
  expect(deeds).toEqual(['a hat', 'a hat']);
});

it('is one wish until somebody knows what came of it, and after that another one', async () => {
  line.push('masked', 'cut');
  await expect(sendOnce(buy, ['a hat'])).rejects.toThrow(Unreached);
  expect(isUnanswered(buy, ['a hat'])).toBe(true);
  expect(await sendOnce(buy, ['a hat'])).toBe('a hat');
  expect(deeds).toEqual(['a hat']);
  await sendOnce(buy, ['a hat']);
  expect(deeds).toEqual(['a hat', 'a hat']);
  expect(told).not.toHaveBeenCalled();
});

it('tells the member what was done after all as soon as the service can be asked, and only then', async () => {
  const arrive = jest.fn();
  line.push('lost', 'cut');
  await expect(sendOnce(buy, ['a hat'], { arrive, cans: 10 })).rejects.toThrow(Unreached);
  line.push('cut');
  await settled();
  expect(told).not.toHaveBeenCalled();
  await settled();
  expect(told.mock.calls).toEqual([[{ cans: 10 }]]);
  expect(arrive.mock.calls).toEqual([['a hat']]);

  line.push('cut', 'cut');
  await expect(sendOnce(buy, ['a coat'])).rejects.toThrow(Unreached);
  await settled();
  expect([told.mock.calls.length, deeds, isUnanswered(buy)]).toEqual([1, ['a hat'], false]);
});

it('never sends old words for new ones, and never leaves both', async () => {
  let isCut = false;
  const say = (what: string) =>
    sendOnce(buy, [what], {
      which: 'the field',
      async amend(earlier) {
        if (isCut) throw new Unreached('offline');
        deeds = deeds.map((one) => (one === earlier ? what : one));
        return what;
      },
    });
  line.push('cut', 'cut');
  await expect(say('Nise')).rejects.toThrow(Unreached);
  expect(await say('Nice')).toBe('Nice');
  line.push('lost', 'cut');
  await expect(say('Wel')).rejects.toThrow(Unreached);
  isCut = true;
  await expect(say('Well')).rejects.toThrow(Unreached);
  isCut = false;
  expect(await say('Well')).toBe('Well');
  expect(deeds).toEqual(['Nice', 'Well']);
});

it('changes it again after a change that may have come, and shows it after one that was refused', async () => {
  let [there, end] = ['', () => {}];
  const service = keyedService((what: string) => {
    there = what;
  });
  const arrive = jest.fn();
  const turn = (what: string) =>
    sendOnce(service.operation, [what], {
      which: 'the switch',
      arrive,
      async amend() {
        there = what;
        end();
      },
    });
  const fail = (error: Error) => () => {
    throw error;
  };
  service.line.push('lost', 'cut');
  await expect(turn('off')).rejects.toThrow(Unreached);
  end = fail(new Unreached('offline'));
  await expect(turn('on')).rejects.toThrow(Unreached);
  end = () => {};
  await turn('off');
  expect(there).toBe('off');

  service.line.push('lost', 'cut');
  await expect(turn('on')).rejects.toThrow(Unreached);
  end = fail(new ServerError({ message: 'No' }));
  await expect(turn('off')).rejects.toThrow('No');
  expect(arrive).toHaveBeenCalledTimes(1);
});

it('shows what there is where it can not be changed, and leaves the next step to the member', async () => {
  const arrive = jest.fn();
  const rename = (name: string) => sendOnce(buy, [name], { which: 'name', arrive });
  line.push('lost', 'cut');
  await expect(rename('Nise')).rejects.toThrow(Unreached);
  await expect(rename('Nice')).rejects.toThrow('has worked after all');
  expect([deeds, arrive.mock.calls]).toEqual([['Nise'], [['Nise']]]);
  expect(await rename('Nice')).toBe('Nice');
});

it('tells nothing as done that the service has answered with a no', async () => {
  const { line, operation } = keyedService(() => ({ success: false }));
  const arrive = jest.fn();
  line.push('lost', 'cut');
  await expect(sendOnce(operation, [], { arrive })).rejects.toThrow(Unreached);
  await settled();
  expect([arrive.mock.calls, told.mock.calls, isUnanswered(operation)]).toEqual([[], [], false]);
});

it('sends nothing as long as the earlier one can not be asked about, and anew after a refusal', async () => {
  line.push('cut', 'cut', 'cut');
  await expect(sendOnce(buy, ['a hat'])).rejects.toThrow(Unreached);
  await expect(sendOnce(buy, ['a hat'])).rejects.toThrow(Unreached);
  expect(deeds).toEqual([]);
  line.push('open', 'refused');
  await expect(sendOnce(buy, ['a hat'])).rejects.toThrow(ServerError);
  expect(await sendOnce(buy, ['a hat'])).toBe('a hat');
  expect(deeds).toEqual(['a hat']);
});

it.each([
  ['at once', ['lost', 'refused']],
  ['at the next try', ['lost', 'cut', 'refused']],
] as const)(
  'lets the member look and try again where the service does not tell %s',
  async (_, fates) => {
    line.push(...fates);
    if (fates.length > 2) await expect(sendOnce(buy, ['a hat'])).rejects.toThrow(Unreached);
    await expect(sendOnce(buy, ['a hat'])).rejects.toThrow('look whether it has worked');
    expect(await sendOnce(buy, ['a hat'])).toBe('a hat');
    expect(deeds).toHaveLength(2);
  },
);

it('tells of each one that is open, also beside one with which the service has trouble', async () => {
  const coat = keyedService(() => 'a coat');
  coat.line.push('lost', 'cut', 'masked');
  await expect(sendOnce(coat.operation, [])).rejects.toThrow(Unreached);
  line.push('lost', 'cut');
  await expect(sendOnce(buy, ['a hat'])).rejects.toThrow(Unreached);
  await settled();
  expect([told.mock.calls.length, isUnanswered(buy), isUnanswered(coat.operation)]).toEqual([
    1,
    false,
    true,
  ]);
  await settled();
  expect(told).toHaveBeenCalledTimes(2);
});

it('asks after a new start of the app what has come of the rest, and says so where nobody knows any more', async () => {
  const unknown = jest.fn();
  EventBus.addListener('NeverAnswered', unknown);
  const now = Date.now();
  const left = [
    { key: `${now}-hat`, cans: 10 },
    { key: `${now}-coat`, cans: 0 },
    { key: `${now - 2 * DAY}-shoes`, cans: 20 },
  ];
  await storage.set(Constants.OPEN_WISHES, JSON.stringify(left));
  jest.mocked(request).mockImplementation(async (url) => ({
    status: 200,
    body: JSON.stringify({ done: url.includes('hat') }),
  }));
  await openWishes.load();
  expect([told.mock.calls, unknown.mock.calls]).toEqual([[[{ cans: 10 }]], [[]]]);
  await openWishes.load();
  expect(told).toHaveBeenCalledTimes(1);
});
