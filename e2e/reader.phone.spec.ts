/*
 * Runs the app on handsets with the screen reader on, and checks what it announces, where it can
 * stop and where it is led. Announcements come from the `say` deeds, and stops are turned into
 * lines of text. Since the app answers in its own time, `said` and `reads` ask again until the
 * expectation holds or time runs out.
 */
import { ALEX, expect, type Handset, SAM, test } from './handset';

/**
 * Tests with another member spread this first and put `member` after it, as the later key wins.
 */
const options = { member: SAM, isReaderOn: true };

/** The reader's announcements. */
const said = (phone: Handset) => expect.poll(() => phone.deeds('say'));

/** Each stop in a line, as it is read. */
async function stops(phone: Handset): Promise<string[]> {
  // Parts that are undefined are left out: the name `End` and the role `button`, with no value or
  // states, read `End, button`.
  const all = await phone.stops();
  return all.map(({ name, role, value, states }) =>
    [name, role, value, ...states].filter((word) => word !== undefined).join(', '),
  );
}
const reads = (phone: Handset) => expect.poll(() => stops(phone));

test('a screen reader tells of a match, and asks whether the two become friends, who stay muted if they were', async ({
  backend,
  handset,
}) => {
  await backend.control('residents', { seconds: 0 });
  const phone = await handset(options);
  await phone.press('Start Chat');
  await said(phone).toContain("You've got a match!");
  await phone.hears();
  await reads(phone).toContain('Speaker, toggle, off');
  await phone.press('Speaker');
  await reads(phone).toContain('Speaker, toggle, on');
  await reads(phone).toContain('End, button');
  await phone.press('Mute');
  // Muted before the end of the match, so that the checks after `Accept` can tell whether this is
  // carried over.
  await expect.poll(() => phone.speaks()).toBe(false);

  // From then on an end is a question.
  await phone.sees(/^06:2\d$/);
  await phone.press('End');
  await said(phone).toContain('Do you want to be friends?');
  await phone.press('Accept');
  await reads(phone).toContain('Unmute, button');
  await phone.hears();
  // Asked once, not polled: a poll would pass over a moment in which the member could be heard.
  expect(await phone.speaks()).toBe(false);
  await phone.press('Unmute');
  await expect.poll(() => phone.speaks()).toBe(true);
});

test('guests of a live room hear that they are on air, and that they are not any more', async ({
  backend,
  handset,
}) => {
  const phone = await handset({ ...options, member: ALEX });
  await phone.press('Live');
  await phone.press(/Bedtime stories/);
  await phone.press('Go On-Air');
  await reads(phone).toContain('cancel on-air request, button');
  // Going on air takes a request first, so the button to cancel it is looked for before the
  // announcement.
  await said(phone).toContainEqual(expect.stringMatching('You are on air'));
  await expect.poll(() => phone.speaks()).toBe(true);

  // An absence of three minutes costs the seat. The service counts from the end of the connection.
  await phone.connect(false);
  await backend.control('fault', { route: 'GET /.ws', cut: true });
  await backend.control('mend');
  await backend.control('clock', { seconds: 180 });
  await phone.connect(true);
  await said(phone).toContain('You are no longer on air.');
  await expect.poll(() => phone.speaks()).toBe(false);
});

test('what others write is read as it comes, but not what has stood there before', async ({
  backend,
  handset,
}) => {
  const write = (text: string) =>
    backend.control('act', { action: 'message', id: ALEX, to: SAM, text });
  // Sent before the handset starts, which makes it an old message by the time the chat is opened.
  await write('good morning');
  const phone = await handset(options);
  await phone.press(/^Chat/);
  await phone.press('Friends');
  await phone.press(/^Alex/);
  // The chat must be open before the next message is written, for that one to arrive as news.
  await phone.sees('good morning');
  await write('are you there?');
  await said(phone).toContain('Alex: are you there?');
  await phone.type('Type a message...', 'Yes');
  await phone.press('Send');
  await write('how nice');
  await said(phone).toContain('Alex: how nice');
  // Read only after the last message was announced, so that a wrong announcement of the old
  // message or of the member's own `Yes` would be in the list by now.
  const all = (await phone.deeds('say')).join('\n');
  expect(all).not.toContain('good morning');
  expect(all).not.toContain('Yes');
});

test('a sheet over a live room holds the reader, from its title until it closes', async ({
  backend,
  handset,
  os,
}) => {
  await backend.control('silence');
  const sam = await handset(options);
  const alex = await handset({ ...options, member: ALEX });
  // Both have to be in the room before anything is written, or the message would be an earlier one
  // for `sam`.
  for (const phone of [sam, alex]) {
    await phone.press('Live');
    await phone.press(/Bedtime stories/);
    // Earlier messages are not read.
    await said(phone).toContainEqual(expect.stringMatching(/^Welcome/));
  }
  await alex.type('Say Hello!', 'What a voice');
  await alex.press('Send');
  await said(sam).toContain('Alex: What a voice');

  await sam.press('More');
  await expect.poll(() => sam.led()).toBe('More');
  // What lies under the sheet must be no stop while it is open.
  await reads(sam).not.toContain('Minimize, button');
  // On iOS the reader's own escape gesture closes the sheet; elsewhere its button does.
  if (os === 'ios') await sam.escape();
  else await sam.press('Close');
  await reads(sam).toContain('Minimize, button');
  // The sheet's title and the button that opened it are both called `More`. That `Minimize` is a
  // stop again tells this one from the first.
  await expect.poll(() => sam.led()).toBe('More');
});

test('a slider is moved by the reader', async ({ handset }) => {
  const phone = await handset(options);
  await phone.finds('Start Chat');
  await phone.inside('screens', 'open', 'views.GenderAgeFilterDialog');
  await reads(phone).toContain('Age, from, slider, 18');
  // Moves the upper end by one step without a touch on the track, as a reader does.
  await phone.adjust('Age, to', 'decrement');
  await reads(phone).toContain('Age, to, slider, 54');
  await reads(phone).toContain('All, radio, on');
});

test('a dialog holds the reader as well, and gives it back to the button with its words', async ({
  backend,
  handset,
}) => {
  await backend.control('residents', { seconds: 600 });
  // Members with a plan for matches don't wait.
  await backend.control('set', { id: SAM, fields: { membership: {} } });
  const phone = await handset(options);
  await phone.press('Start Chat');
  await phone.press(/^You are currently No/);
  // Any name with a letter or digit will do: what matters is that the reader is led to something
  // it can speak.
  await expect.poll(() => phone.led()).toMatch(/\w/);
  await reads(phone).not.toContain('Leave, button');
  await phone.press('OK');
  // The button is found by its words, so a reader left on something else would fail here.
  await expect.poll(() => phone.led()).toMatch(/^You are currently No/);
});
