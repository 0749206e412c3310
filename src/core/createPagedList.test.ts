/*
 * Tests the paged list against a service whose answers come in whatever order a test picks. Most
 * tests open a list through `openList`, start a request, change the list or start another request
 * meanwhile, and only then let the answer arrive. They check the rows drawn, the offsets asked for
 * and whether the list knows its end. Tests in which timing doesn't matter build their own list
 * with a `fetch` that answers at once.
 */
import { createPagedList } from './createPagedList';
import type { PageAnswer, PageRequest } from './paging';

interface Letter {
  id: string;
  /** Drawn after the letter. */
  mark?: string;
}
/**
 * Each character becomes one row with itself as key, so 'abc' is a page of three.
 */
const letters = (text: string): Letter[] => [...text].map((id) => ({ id }));

/** A list in pages of three, whose answers the test gives when it likes. */
function openList() {
  const asked: { page: PageRequest; answer: (text: string) => void; fail: () => void }[] = [];
  const list = createPagedList<Letter>({
    // The promise stays open until the test calls `answer` or `fail`, which makes overlapping
    // requests possible.
    fetch: (page) =>
      new Promise((resolve, reject) => {
        const answer = (text: string) => resolve(letters(text));
        asked.push({ page, answer, fail: () => reject(new Error('no network')) });
      }),
    keyOf: ({ id }) => id,
    // A row '-' is delivered by the service but never drawn.
    shows: ({ id }) => id !== '-',
    limit: 3,
  });
  const newest = () => {
    const request = asked.at(-1);
    if (!request) throw new Error('Nothing was asked for');
    return request;
  };
  return {
    list,
    asked,
    newest,
    drawn: () =>
      list
        .get()
        .rows.map(({ id, mark = '' }) => id + mark)
        .join(''),
    // Answers the newest request, whichever promise is passed in. An older one has to be answered
    // through `asked`.
    async take(request: Promise<boolean>, text: string) {
      newest().answer(text);
      return request;
    },
  };
}
type Opened = ReturnType<typeof openList>;

const happenings: Record<string, (list: Opened['list']) => void> = {
  'a row comes': (list) => list.put({ id: 'x' }),
  'a row changes': (list) => list.update('b', { mark: '!' }),
  'a row goes': (list) => list.remove('b'),
  'a row moves up': (list) =>
    list.change((rows) => [
      ...rows.filter(({ id }) => id === 'c'),
      ...rows.filter(({ id }) => id !== 'c'),
    ]),
  'a row changes that is still on its way': (list) => list.update('e', { mark: '!' }),
  'a row goes that is still on its way': (list) => list.remove('e'),
};

// After the name come the rows expected when the first page is loaded again, then those expected
// after the next page. The answers are always the plain 'abc' or 'def', so a mark, a removal or a
// new order survives only if the list applies it to what arrives.
it.each([
  ['a row comes', 'xabc', 'xabcdef'],
  ['a row changes', 'ab!c', 'ab!cdef'],
  ['a row goes', 'ac', 'acdef'],
  ['a row moves up', 'cab', 'cabdef'],
  ['a row changes that is still on its way', 'abc', 'abcde!f'],
  ['a row goes that is still on its way', 'abc', 'abcdf'],
])('%s during a request, and it stays so', async (name, anew, further) => {
  for (const way of ['load', 'refetch', 'more'] as const) {
    const { list, take, drawn } = openList();
    await take(list.load(), 'abc');
    const request = list[way]();
    happenings[name]?.(list);
    await take(request, way === 'more' ? 'def' : 'abc');
    // The way is part of both strings so that a failure tells which of the three broke.
    expect(`${way} ${drawn()}`).toBe(`${way} ${way === 'more' ? further : anew}`);
  }
});

it('asks for the rows that follow those that are here, until nothing comes', async () => {
  const { list, asked, take, drawn } = openList();
  await take(list.load(), 'abc');
  const more = list.more();
  // While a page is on its way, a second call answers false and sends no request.
  expect(await list.more()).toBe(false);
  await take(more, 'def');
  // The next offset moves with the rows: six were fetched, one goes and two come, so the list asks
  // from 7. The answer 'fg' repeats 'f', yet both rows count, and the following offset is 9.
  list.remove('a');
  list.put({ id: 'x' });
  list.put({ id: 'y' });
  // What had slipped down is there once.
  await take(list.more(), 'fg');
  await take(list.more(), '');
  expect(await list.more()).toBe(false);
  await take(list.refetch(), 'yxbc');
  expect(drawn()).toBe('yxbc');
  // It has become shorter, so only another page tells whether it goes on.
  expect(asked.map(({ page }) => `${page.offset}+${page.limit}`)).toEqual([
    '0+3',
    '3+3',
    '7+3',
    '9+3',
    '0+12',
    '4+3',
  ]);
});

it('misses nobody when others leave the list between two pages, and brings back none who was removed', async () => {
  let held = letters('abcdefghijklmnopqrstuvwxyz');
  const list = createPagedList<Letter>({
    fetch: async ({ offset, limit }) => held.slice(offset, offset + limit),
    keyOf: ({ id }) => id,
    limit: 20,
  });
  await list.load();
  // 'u' now stands at index 18, while the list holds 19 rows once 't' is removed. A page from
  // offset 19 would begin with 'v', so 'u' appears only if the list looks further back. 'a' and
  // 'c' stay drawn, which makes 25 rows.
  held = held.filter(({ id }) => id !== 'a' && id !== 'c');
  // The service still lists this one.
  list.remove('t');
  await list.more();
  const drawn = list.get().rows.map(({ id }) => id);
  expect(drawn.join('')).toBe('abcdefghijklmnopqrsuvwxyz');
  await list.more();
  expect(list.get()).toMatchObject({ isAtEnd: true, rows: { length: 25 } });
});

it('loads on past rows that it does not show, and ends where a page repeats itself', async () => {
  const { list, newest, take, drawn } = openList();
  await take(list.load(), 'abc');
  const more = list.more();
  newest().answer('---');
  // Lets the waiting promises run on, so that the list can ask for the next page by itself.
  await new Promise((resolve) => setTimeout(resolve));
  expect(newest().page.offset).toBe(6);
  newest().answer('d');
  expect(await more).toBe(true);
  // A page that brings only known rows counts as the end; otherwise the same page could be asked
  // for without end.
  await take(list.more(), 'd');
  expect(drawn()).toBe('abcd');
  expect(list.get().isAtEnd).toBe(true);
});

it('keeps its rows when a request fails, and asks for the same page again', async () => {
  const { list, asked, newest, take, drawn } = openList();
  const failed = async (request: Promise<boolean>) => {
    newest().fail();
    expect(await request).toBe(false);
  };
  await failed(list.load());
  expect(list.get().status).toBe('failed');
  const again = list.load();
  expect(list.get().status).toBe('loading');
  await take(again, 'abc');
  await failed(list.more());
  expect(list.get().failure?.part).toBe('next');
  await failed(list.refetch());
  await take(list.more(), 'def');
  expect(drawn()).toBe('abcdef');
  // The failed requests leave the position alone: the next page is asked for from 3 both times,
  // even with a failed refetch in between.
  expect(asked.map(({ page }) => page.offset)).toEqual([0, 0, 3, 0, 3]);
  expect(list.get().failure).toBeUndefined();
});

it('stays at its end when it is loaded anew, and goes on for whoever waits there', async () => {
  const { list, asked, newest, take, drawn } = openList();
  await take(list.load(), 'ab');
  const more = list.more();
  const anew = list.refetch();
  await take(anew, 'ab');
  // This answers the overtaken request for the next page. Its 'c' is dropped, and the list asks
  // from 2 again on behalf of whoever waited at the end.
  asked[1]?.answer('c');
  expect(await more).toBe(false);
  expect(newest().page.offset).toBe(2);
  newest().answer('');
  await new Promise((resolve) => setTimeout(resolve));
  expect(list.get().isAtEnd).toBe(true);
  await take(list.refetch(), 'xab');
  expect(list.get().isAtEnd).toBe(true);
  // Growing from three rows to six makes the old end doubtful, so it is open again.
  await take(list.refetch(), 'xabcde');
  expect(list.get().isAtEnd).toBe(false);
  expect(drawn()).toBe('xabcde');
});

it('stays complete when somebody leaves it while it is loaded anew', async () => {
  const { list, take, drawn } = openList();
  await take(list.load(), 'ab');
  await take(list.more(), '');
  // The answer is one row shorter than the list was, but the removal explains that, so the end
  // still holds without another request.
  const anew = list.refetch();
  list.remove('a');
  await take(anew, 'b');
  expect([drawn(), list.get().isAtEnd]).toEqual(['b', true]);
});

it('hears the newest request only, whichever answers last', async () => {
  const { list, asked, drawn } = openList();
  const loads = [list.load(), list.refetch(), list.refetch()];
  // Overtaken requests answer false whether they fail or succeed, and their rows are never drawn.
  asked[1]?.fail();
  asked[2]?.answer('new');
  asked[0]?.answer('old');
  expect(await Promise.all(loads)).toEqual([false, false, true]);
  expect(drawn()).toBe('new');
});

it('pages by the word that came with the page before', async () => {
  // The first request carries no cursor and so gets the page under ''. A null cursor marks the
  // end, which is why the third `more` doesn't reach `fetch`. The 'c' on both pages is drawn once.
  const pages: Record<string, PageAnswer<Letter>> = {
    '': { rows: letters('abc'), cursor: 'two' },
    two: { rows: letters('cde'), cursor: null },
  };
  const fetch = jest.fn(async ({ cursor = '' }: PageRequest) => pages[cursor] ?? []);
  const list = createPagedList<Letter>({ fetch, keyOf: ({ id }) => id });
  await list.load();
  await list.more();
  expect(list.get()).toMatchObject({ rows: letters('abcde'), isAtEnd: true });
  expect(await list.more()).toBe(false);
  expect(fetch).toHaveBeenCalledTimes(2);
});

it('shows the other rows of a page with damaged ones, which the service counts all the same', async () => {
  // `keyOf` would throw on null and gives undefined for the empty object. Both rows are left out,
  // yet the next offset is 4 and not 2, or the service would send 'b' again.
  const pages: (Partial<Letter> | null)[][] = [[{ id: 'a' }, {}, null, { id: 'b' }], [{ id: 'c' }]];
  const fetch = jest.fn(async (_: PageRequest) => (pages.shift() ?? []) as Letter[]);
  const list = createPagedList<Letter>({ fetch, keyOf: ({ id }) => id });
  await list.load();
  await list.more();
  expect(list.get().rows.map(({ id }) => id)).toEqual(['a', 'b', 'c']);
  expect(fetch).toHaveBeenLastCalledWith(expect.objectContaining({ offset: 4 }));
});
