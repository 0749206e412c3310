import { type Backend, expect, test } from './journey';

type Somebody = { id: number; name: string };

/** Lets friends of Sam's write to them. */
async function friendsOfSam(backend: Backend) {
  const members = await backend.control<Somebody[]>('members');
  const idOf = (name: string) => members.find((one) => one.name === name)?.id ?? 0;
  const write = (name: string, text: string) =>
    backend.control('act', { action: 'message', id: idOf(name), to: idOf('Sam'), text });
  return { sam: idOf('Sam'), write };
}

test('the list of conversations loses nothing on a bad line', async ({ backend, member }) => {
  const { sam, write } = await friendsOfSam(backend);
  await backend.control('residents');
  await write('Alex', 'Hello');
  const page = await member(sam, { permissions: ['microphone'] });
  await page.getByRole('tab', { name: /^Chat/ }).click();
  await page.getByRole('tab', { name: 'Friends' }).click();
  const rows = page.getByRole('button', { name: /^(Alex|Mia|Theo) / });
  await expect(rows).toHaveText([/^Alex.*Hello/, /^Mia/, /^Theo/]);

  const friends = /\/api\/rooms\?.*type=normal/;
  await backend.control('fault', { route: 'GET /api/rooms', late: 1000 });
  for (const round of [1, 2]) {
    await backend.control('fault', { route: '/socket.io', cut: true });
    await write('Alex', `Said in a tunnel ${round}`);
    const [asked, answered] = [page.waitForRequest(friends), page.waitForResponse(friends)];
    await backend.control('mend', { route: '/socket.io' });
    // What the list has missed is on its way when the next one writes.
    await asked;
    await write('Mia', `Said meanwhile ${round}`);
    await answered;
    await expect(rows).toHaveText([
      new RegExp(`^Mia.*Said meanwhile ${round}.*${1 + round}$`),
      new RegExp(`^Alex.*Said in a tunnel ${round}.*${1 + round}$`),
      /^Theo/,
    ]);
  }
});
