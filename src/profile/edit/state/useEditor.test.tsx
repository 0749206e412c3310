/*
 * Drives the editor's hook as a screen would: a draft is changed, then saved or left, while the
 * client's methods are mocked. The open helper puts a member into the session, renders the hook
 * with that member and returns actions that are wrapped in act. Afterwards the tests look at the
 * calls to the client, the session's user, the draft and the latest alert.
 */
import { act, renderHook } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import { ServerError } from '@/api/ServerError';
import { openWishes } from '@/core/openWishes';
import { changeUser } from '@/core/session/member';
import { session } from '@/core/session/state';
import { keyedService } from '@/core/testing/keyedService';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import { alert } from '@/platform/alerts';
import type { Navigator } from '@/platform/navigator/types';
import { useEditor } from './useEditor';

jest.mock('@/core/refreshUserCoin');
jest.mock('@/platform/alerts', () => ({ alert: jest.fn() }));

const client = ApiClient.sharedInstance();
const update = jest.spyOn(client, 'meUpdate');
const changeNickname = jest.spyOn(client, 'changeNickname');
const uploadVoice = jest.spyOn(client, 'uploadVoiceIntro');
const navigator = {
  close: jest.fn(),
  listen: () => ({ remove() {} }),
} as unknown as jest.Mocked<Navigator>;
/**
 * The first two arguments of the latest alert, its title and its text; undefined when there was
 * none.
 */
const said = () => jest.mocked(alert).mock.lastCall?.slice(0, 2);

const memberWith = (fields: Partial<User>) => Object.assign(new User(), { id: 1, ...fields });

/**
 * By default the free change of name is used up and there are 150 cans, enough for one new name at
 * 100 but not for two.
 */
function open(fields: Partial<User> = {}, props: { hasToUpdatePictures?: boolean } = {}) {
  session.user = memberWith({
    name: 'Lea',
    coin: 150,
    enableNewChangeNickname: true,
    nicknameChangedCount: 1,
    ...fields,
  });
  const passed = { navigator, user: session.user, type: 'edit' as const, ...props };
  const { result } = renderHook(() => useEditor(passed));
  return {
    // The actions read result.current when they are called, since a render can replace the draft
    // and its functions. A stored copy could work on an old draft.
    change: (changed: object) => act(async () => result.current.draft.change(changed)),
    save: () => act(async () => result.current.save()),
    back: () => act(async () => result.current.back()),
    record: (duration: number) =>
      act(async () => result.current.draft.changeVoice({ duration, asset: { url: 'blob' } })),
    profile: () => result.current.draft.profile,
  };
}

beforeAll(() => loadStrings('en'));
beforeEach(() => {
  // This forgets the calls but keeps the implementations, so the tests that replace changeNickname
  // for good have to reset it themselves.
  jest.clearAllMocks();
  update.mockImplementation(async (fields) => memberWith(fields as Partial<User>));
});

it('pays for a new name once, however often the rest is refused', async () => {
  const editor = open();
  await editor.change({ name: 'Mia' });
  changeNickname.mockResolvedValueOnce({ coin: 50, changed_count: 2 });
  // Only the update is refused. The name has been paid for by then, so the cans are down to 50
  // although the editor stays open.
  update.mockRejectedValueOnce(new ServerError({ message: 'Not today' }));
  await editor.save();
  expect(said()).toEqual(['Not today', '']);
  expect(session.user?.coin).toBe(50);
  expect(navigator.close).not.toHaveBeenCalled();

  await editor.change({ birthday: '1999-04-07' });
  await editor.save();
  expect(changeNickname).toHaveBeenCalledTimes(1);
  // The paid name is already in the session and no longer counts as a change, so the birthday goes
  // alone.
  expect(update).toHaveBeenLastCalledWith({ birthday: '1999-04-07' });
  expect(navigator.close).toHaveBeenCalledTimes(1);
});

it('shows what is changed on another phone meanwhile, and undoes nothing of it', async () => {
  const editor = open({ profilePictures: [{ id: 3 }], voiceType: 'husky' });
  await editor.change({ birthday: '1999-04-07', profilePictures: [] });
  const elsewhere = { profilePicture: { id: 4 }, profilePictures: [{ id: 3 }] };
  // Only parts that the draft hasn't touched follow the session. The main picture and the others
  // are one part, so emptying the others also keeps picture 4 out of the draft, while the intro
  // and the kind of voice are taken over.
  act(() => changeUser({ ...elsewhere, birthday: '1998-01-01', intro: 'Hi', voiceType: 'soft' }));
  expect(editor.profile()).toMatchObject({
    intro: 'Hi',
    voiceType: 'soft',
    birthday: '1999-04-07',
    // Two orders of pictures can't be merged.
    profilePicture: undefined,
    profilePictures: [],
  });
  await editor.save();
  expect(update.mock.calls).toEqual([
    [{ birthday: '1999-04-07', profile_picture_id: '', picture_array: [] }],
  ]);
});

describe('a name whose answer got lost', () => {
  const names: string[] = [];
  // Each run of the operation adds its name to the list, which thereby counts the payments.
  const service = keyedService(({ name }: { name: string }) => {
    names.push(name);
    return { coin: 50, changed_count: 2 };
  });
  beforeEach(() => {
    names.length = 0;
    changeNickname.mockImplementation(service.operation as never);
  });
  afterEach(() => changeNickname.mockReset());

  async function lose() {
    const editor = open();
    await editor.change({ name: 'Mai' });
    service.line.push('lost', 'cut');
    await editor.save();
    // The member learns only that the connection failed, and the editor stays open for another
    // try.
    expect(said()?.[0]).toBe('Failed to connect to server');
    expect(navigator.close).not.toHaveBeenCalled();
    return editor;
  }

  // Before the second save either nothing happens or the open wishes are settled. Both ways must
  // end with one payment and the new name in the session.
  it.each`
    when                  | settle
    ${'is saved again'}   | ${() => {}}
    ${'was told of late'} | ${openWishes.settle}
  `('is paid for once when it $when', async ({ settle }) => {
    const editor = await lose();
    await act(settle);
    await editor.save();
    expect(names).toEqual(['Mai']);
    expect(session.user).toMatchObject({ name: 'Mai', coin: 50, nicknameChangedCount: 2 });
    expect(navigator.close).toHaveBeenCalled();
  });

  it('is shown before a corrected one costs as much again', async () => {
    const editor = await lose();
    await editor.change({ name: 'Mia' });
    await editor.save();
    expect(said()?.[0]).toContain('has worked after all');
    // The save stops at the alert: the session has the paid name Mai, the draft keeps Mia, and the
    // service hasn't been asked for Mia.
    expect([session.user?.name, editor.profile().name, names]).toEqual(['Mai', 'Mia', ['Mai']]);
  });
});

// The second member has 99 cans, one less than the price.
it.each<[string, Partial<User>, string, string[]]>([
  ['a blank name', {}, '  ', ['Error', 'Your name cannot be blank.']],
  [
    'a name that costs too much',
    { coin: 99 },
    'Mia',
    ['You have insufficient cans', '100 cans to edit name'],
  ],
])('refuses %s before it asks the service', async (_, member, name, message) => {
  const editor = open(member);
  await editor.change({ name });
  await editor.save();
  expect(said()).toEqual(message);
  expect(changeNickname).not.toHaveBeenCalled();
  expect(update).not.toHaveBeenCalled();
});

it('keeps a voice that could not be sent, and sends it with the rest', async () => {
  const editor = open();
  // The upload fails right after the recording, but the draft keeps the voice. Saving uploads it
  // again, and the update then carries the id 12 from that answer.
  uploadVoice.mockRejectedValueOnce(new ServerError({ message: 'Too long' }));
  await editor.record(7);
  expect(said()?.[0]).toBe('Too long');
  expect(editor.profile().voice?.duration).toBe(7);

  uploadVoice.mockResolvedValueOnce({ id: 12, asset: { url: 'voice' }, duration: 7 });
  await editor.save();
  expect(update).toHaveBeenCalledWith(expect.objectContaining({ voice_id: 12 }));
});

it('asks before changes are lost, and takes refused pictures away without asking', async () => {
  const pictures: Partial<User> = {
    profilePicture: { id: 1, review_status: 'rejected' },
    profilePictures: [{ id: 2 }, { id: 3 }],
  };
  // The refused picture is the main one. Without it the next picture moves up, so 2 becomes the
  // main one and 3 is the only other.
  const editor = open(pictures, { hasToUpdatePictures: true });
  await editor.change({ intro: 'Hi' });
  await editor.back();
  expect(said()?.[0]).toBe('Are you sure you want to quit editing?');
  expect(navigator.close).not.toHaveBeenCalled();

  // This is the value from the start, so the draft has no change left and going back closes
  // without a question.
  await editor.change({ intro: undefined });
  await editor.back();
  expect(navigator.close).toHaveBeenCalledTimes(1);
  // One call in the whole test: the first attempt to leave, which ended in the question, sent
  // nothing.
  expect(update.mock.calls).toEqual([[{ profile_picture_id: 2, picture_array: [3] }]]);
});
