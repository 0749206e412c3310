import { ServerError } from '@/api/ServerError';
import { loadStrings } from '@/i18n/Strings';
import { Unreached } from '@/platform/SpokenError';
import { EventBus } from './EventBus';
import { openWishes } from './openWishes';
import { isUnanswered, sendOnce } from './sendOnce';
import { keyedService } from './testing/keyedService';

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

it('shows what there is where it can not be changed, and leaves the next step to the member', async () => {
  const arrive = jest.fn();
  const rename = (name: string) => sendOnce(buy, [name], { which: 'name', arrive });
  line.push('lost', 'cut');
  await expect(rename('Nise')).rejects.toThrow(Unreached);
  await expect(rename('Nice')).rejects.toThrow('has worked after all');
  expect([deeds, arrive.mock.calls]).toEqual([['Nise'], [['Nise']]]);
  expect(await rename('Nice')).toBe('Nice');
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

it('lets the member look and try again where the service does not tell', async () => {
  line.push('lost', 'refused');
  await expect(sendOnce(buy, ['a hat'])).rejects.toThrow('look whether it has worked');
  expect(await sendOnce(buy, ['a hat'])).toBe('a hat');
  expect(deeds).toHaveLength(2);
});
