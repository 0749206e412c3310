/*
 * Lets members write to each other in real pages and checks that messages arrive once and in the
 * same order, also when the server refuses, a reply is lost or the connection breaks. The tests
 * first send a message through the backend, so that there is a conversation for openChat to open.
 * After that, write types into a page while said looks for the words on the visible screen. Faults
 * are set at the backend between these steps, and their place in the order decides which request
 * they hit.
 */
import type { Page } from '@playwright/test';
import { ALEX, button, counting, expect, type MemberOptions, SAM, see, test } from './journey';
import { messageField, openChat } from './openChat';
import { listenToSounds } from './sounds';

const options: MemberOptions = { permissions: ['microphone'] };

/** Looks on the open screen alone: the list below it shows the newest entry, too. */
const said = (page: Page, text: string | RegExp) =>
  page.getByText(text, { exact: true }).filter({ visible: true });

async function write(page: Page, text: string) {
  await messageField(page).fill(text);
  await button(page, 'Send').click();
}

test('two friends write and speak to each other', async ({ backend, member }) => {
  await backend.control('act', { action: 'message', id: SAM, to: ALEX, text: 'Are you there?' });
  const [mine, theirs] = [await member(SAM, options), await member(ALEX, options)];
  await openChat(mine, 'Alex');
  await openChat(theirs, 'Sam');
  await expect(said(theirs, 'Are you there?')).toBeVisible();

  // The spaces at both ends have to go, while the tags must show as plain characters and not turn
  // the words bold.
  await write(theirs, '  Yes <b>I am</b>  ');
  await expect(said(mine, 'Yes <b>I am</b>')).toBeVisible();
  await expect(messageField(theirs)).toHaveValue('');

  await button(mine, 'Voice Message').click();
  await expect(mine.getByRole('timer')).toHaveText(counting);
  await button(mine, 'Send').click();
  const voice = button(theirs, /^Voice Message, \d\d:\d\d$/);
  // Listening starts before the click, or a sound that begins at once could be missed.
  const played = await listenToSounds(theirs);
  await voice.click();
  await played.toBeGreaterThan(0);

  // Outside the chat the conversation is marked.
  await mine.getByRole('button', { name: 'Back' }).click();
  await write(theirs, 'See you!');
  await expect(button(mine, /^Alex See you! \d/)).toBeVisible();
});

test('what is sent in one window shows in another one', async ({ backend, member }) => {
  await backend.control('act', { action: 'message', id: ALEX, to: SAM, text: 'Hello' });
  const page = await member(SAM, options);
  await openChat(page, 'Alex');
  // A second page in the same context shares cookies and storage with the first, so it is the same
  // member without another sign-in.
  const other = await page.context().newPage();
  await other.goto('/');
  await openChat(other, 'Alex');
  await write(page, 'first');
  await expect(said(other, 'first')).toBeVisible();
  await write(other, 'second');
  await expect(said(page, 'second')).toBeVisible();
});

test('what the server refuses waits, and is sent again', async ({ backend, member }) => {
  await backend.control('act', { action: 'message', id: ALEX, to: SAM, text: 'Hello' });
  const page = await member(SAM, options);
  // It would be refused in place of the message.
  const read = page.waitForResponse(/\/api\/rooms\/\d+\/read/);
  await openChat(page, 'Alex');
  // The wait was set up before the chat was opened, as a quick response could otherwise have
  // passed unseen.
  await read;
  const refusal = { reply: { error: { message: 'No' } }, times: 1 };
  await backend.control('fault', { route: 'POST /api/rooms', ...refusal });
  await write(page, 'first');
  await expect(button(page, 'Retry')).toBeVisible();

  // It is still there after the chat was closed, and after the app was.
  await page.getByRole('button', { name: 'Back' }).click();
  await openChat(page, 'Alex');
  await expect(button(page, 'Retry')).toBeVisible();
  // A reload clears the memory of the page, so the refused message and its reason must have been
  // stored outside it.
  await page.reload();
  await openChat(page, 'Alex');
  await expect(said(page, 'No')).toBeVisible();
  await button(page, 'Retry').click();
  await expect(button(page, 'Retry')).toBeHidden();
  // The message sent again has to take the place of the refused one: one entry, not two. The other
  // member's page is checked below as well, since a double could show there alone.
  await expect(said(page, 'first')).toHaveCount(1);

  const other = await member(ALEX, options);
  await openChat(other, 'Sam');
  await expect(said(other, 'first')).toHaveCount(1);
});

test('what was written during a lost connection comes with the next one', async ({
  backend,
  member,
}) => {
  // Hides the write from above within this test. These words are sent by the backend in Alex's
  // name, without a page.
  const write = (text: string) =>
    backend.control('act', { action: 'message', id: ALEX, to: SAM, text });
  await write('Hello');
  const page = await member(SAM, options);
  await openChat(page, 'Alex');
  await messageField(page).fill('Half a sen');

  // Without a number of times the fault lasts until 'mend'. The message between the two calls
  // therefore falls into the gap, and the page has to fetch it after it has connected again.
  await backend.control('fault', { route: '/socket.io', cut: true });
  await write('Are you in a tunnel?');
  await backend.control('mend');
  await expect(said(page, 'Are you in a tunnel?')).toBeVisible();

  // And what the member had begun to write is there when they come back to it.
  await page.getByRole('button', { name: 'Back' }).click();
  await openChat(page, 'Alex');
  await expect(messageField(page)).toHaveValue('Half a sen');
});

test('a resident answers a member who is alone', async ({ backend, member }) => {
  const [resident] = (
    await backend.control<{ id: number; name: string; resident: boolean }[]>('members')
  ).filter(({ resident }) => resident);
  // Stops with a clear reason when there is no resident, where the next line would otherwise fail
  // on an undefined one.
  if (!resident) throw new Error('Nobody lives here');
  await backend.control('act', { action: 'message', id: resident.id, to: SAM, text: 'Welcome!' });
  const page = await member(SAM, options);
  await openChat(page, resident.name);
  await write(page, 'Hi! How are you?');
  await expect(said(page, 'Hello! I was hoping somebody would write.')).toBeVisible();
});

/** The texts of the open conversation, the oldest first. */
const conversation = async (page: Page) =>
  (await page.getByRole('listitem').filter({ visible: true }).allInnerTexts())
    .map((entry) => entry.match(/(Sam|Alex) \d+/)?.[0])
    .filter(Boolean);

test('nothing is lost, doubled or moved while one of the two comes and goes', async ({
  backend,
  member,
}) => {
  // Two phones and ten messages: a busy machine takes its time over them.
  test.slow();
  await backend.control('act', { action: 'message', id: SAM, to: ALEX, text: 'Hello' });
  const tall = { viewport: { width: 390, height: 1600 } };
  const [mine, theirs] = await Promise.all([member(SAM, tall), member(ALEX, tall)]);
  await Promise.all([openChat(mine, 'Alex'), openChat(theirs, 'Sam')]);
  // With its answer held back, the history can come in after newer messages have already arrived.
  // That is when an entry could be doubled or land in the wrong place.
  await backend.control('fault', { route: 'GET /mobileapi/room/histories', late: 300 });

  let count = 0;
  const written: string[] = [];
  const say = async (page: Page) => {
    // The number is raised and the text noted before the first await, so two calls running side by
    // side cannot get the same one. The first round gives Sam 1, Alex 2, Alex 3, Sam 4 and Alex 5.
    count += 1;
    const text = `${page === mine ? 'Sam' : 'Alex'} ${count}`;
    written.push(text);
    await messageField(page).fill(text);
    await messageField(page).press('Enter');
  };
  // Five messages a round make ten. In each round both write while Alex is offline, then Alex
  // writes while Sam's page is hidden, and at last both write while it comes back.
  for (const _ of [1, 2]) {
    await theirs.context().setOffline(true);
    await say(mine);
    await say(theirs);
    // Set while Alex is still offline, so it waits for the messages sent on the return. One of
    // them loses its reply and has to be sent again without showing twice.
    await backend.control('fault', { route: 'POST /api/rooms', lost: true, times: 1 });
    await theirs.context().setOffline(false);
    await Promise.all([say(theirs), see(mine, 'hidden')]);
    await Promise.all([say(mine), see(mine, 'visible'), say(theirs)]);
  }
  await expect(async () => {
    const [one, other] = await Promise.all([conversation(mine), conversation(theirs)]);
    // Sorted, the lists show whether something is missing or doubled, whatever the order of
    // arrival was. The copies matter because sort changes an array in place, and the next line
    // needs the order of the page.
    expect([...one].sort()).toEqual([...written].sort());
    // The order in which the messages were written is not demanded, but both pages have to agree
    // on one.
    expect(other).toEqual(one);
  }).toPass();

  // The list of conversations knows the newest, too.
  const newest = (await conversation(mine)).at(-1);
  for (const [page, name] of [
    [mine, 'Alex'],
    [theirs, 'Sam'],
  ] as const) {
    await page.getByRole('button', { name: 'Back' }).click();
    // The newest is read from the page, since the last one written need not stand last. The space
    // and digit behind it keep Alex 1 from matching an entry with Alex 10.
    await expect(button(page, new RegExp(`^${name} ${newest} \\d`))).toBeVisible();
  }
});
