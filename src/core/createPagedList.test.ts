import { createPagedList } from './createPagedList';

const numbers = (from: number, count: number) => Array.from({ length: count }, (_, i) => from + i);

function numberList(total: number) {
  const server = { rows: numbers(0, total), isDown: false, asked: [] as string[] };
  const list = createPagedList<number>({
    async fetch({ limit, offset }) {
      server.asked.push(`${offset}+${limit}`);
      if (server.isDown) throw new Error('no network');
      return server.rows.slice(offset, offset + limit);
    },
    keyOf: (row) => row,
  });
  return { server, list };
}

it('pages through a list, one request at a time, until nothing comes', async () => {
  const { server, list } = numberList(120);
  await list.load();
  await Promise.all([list.more(), list.more()]);
  await list.more();
  await list.more();
  await list.more();
  expect(list.get().rows).toEqual(numbers(0, 120));
  expect(server.asked).toEqual(['0+50', '50+50', '100+50', '150+50']);
});

it('keeps its rows when a request fails, and asks for the same page again', async () => {
  const { server, list } = numberList(80);
  server.isDown = true;
  await list.load();
  expect(list.get()).toMatchObject({ rows: [], status: 'failed' });
  server.isDown = false;
  await list.load();
  server.isDown = true;
  await list.more();
  await list.refetch();
  expect(list.get()).toMatchObject({ rows: numbers(0, 50), status: 'ready' });
  server.isDown = false;
  await list.more();
  expect(list.get().rows).toHaveLength(80);
});

it('shows a row once that has slipped to the next page, and loads again as much as it had', async () => {
  const { server, list } = numberList(70);
  await list.load();
  server.rows = [-1, ...server.rows];
  list.change((rows) => [-1, ...rows]);
  await list.more();
  expect(list.get().rows).toEqual(numbers(-1, 71));
  await list.refetch();
  expect(server.asked.at(-1)).toBe('0+100');
});

it('lets the newest of two loads win, whichever answers last', async () => {
  const answers: ((rows: string[]) => void)[] = [];
  const list = createPagedList<string>({
    fetch: () => new Promise((resolve) => answers.push(resolve)),
    keyOf: (row) => row,
  });
  const loads = [list.load(), list.refetch()];
  answers[1]?.(['new']);
  answers[0]?.(['old']);
  expect(await Promise.all(loads)).toEqual([false, true]);
  expect(list.get().rows).toEqual(['new']);
});
