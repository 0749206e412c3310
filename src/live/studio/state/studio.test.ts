/*
 * Tests the way from a studio's settings to an open room, with permissions, the picture picker and
 * the opening of the room replaced by mocks. The shared stream stands in for the start screen, and
 * the tests look at which calls reach the room, the upload, the alert and the navigator. Shared
 * mocks are cleared before each test, and the usual answers are set again.
 */
import { ApiClient } from '@/api/ApiClient';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import { ViewFrom } from '@/models/ViewFrom';
import type { Navigator } from '@/platform/navigator/types';
import { requestPermission } from '@/platform/permissions';
import * as pictures from '@/platform/pictures';
import { FirebaseManager } from '@/realtime/FirebaseManager';
import { Alerts } from '@/ui/dialogs/Alerts';
import { hostAngelRadio } from '../../openLiveRoom';
import { campaignItems, mainCampaign } from './campaigns';
import { createStudio } from './createStudio';
import { startWithVideo, startWithVoice } from './startStream';

// Jest lifts these calls above the imports, so the code under test already receives the mocks.
jest.mock('@/platform/permissions');
jest.mock('@/platform/pictures');
// Hands the path back unchanged, which lets a test look for 'chosen' as the url.
jest.mock('@/platform/pictures/resizePicture', () => ({
  resizePicture: async (uri: string) => ({ uri }),
}));
jest.mock('../../openLiveRoom');

const client = ApiClient.sharedInstance();
const database = FirebaseManager.sharedInstance();
/**
 * Clearing the mocks removes recorded calls but not answers, so true stays the default in all
 * tests and a Once value overrides it for a single call.
 */
const opened = jest.mocked(hostAngelRadio).mockResolvedValue(true);
/**
 * No answer is set here: a test that sends a picture queues its own.
 */
const uploaded = jest.spyOn(client, 'uploadForumPicture');
const alerted = jest.spyOn(Alerts, 'alert').mockReturnValue();
const push = jest.fn();
const stream = {
  navigator: { push } as unknown as Navigator,
  viewFrom: ViewFrom.VoiceRoom,
  report() {},
  isWanted: () => true,
};

beforeAll(() => loadStrings('en'));
beforeEach(() => {
  jest.clearAllMocks();
  // Set anew each time, because an answer given with mockImplementation in one test would
  // otherwise last into the next.
  jest.mocked(requestPermission).mockResolvedValue('granted');
  jest
    .mocked(pictures.openPicker)
    .mockResolvedValue({ path: 'chosen', width: 9, height: 16, size: 1 });
  // An angel's pictures skip the check, so most tests need no answer for it.
  const rights = { isAngel: true, phoneVerified: true, enableUploadStreamerBackground: true };
  session.user = Object.assign(new User(), { id: 7 }, rights);
});

it('is ready with a topic that says something', () => {
  const studio = createStudio();
  // Spaces alone are trimmed away and don't make the studio ready.
  studio.change({ topic: '   ' });
  expect(studio.isReady()).toBe(false);
  studio.change({ topic: ' Songs ' });
  expect(studio.isReady()).toBe(true);
});

it('sends a chosen picture once, and opens no room without it', async () => {
  const studio = createStudio();
  // An empty sticker is still a sticker, so the stored and random ones play no part.
  studio.change({ topic: ' Songs ', sticker: {} });
  await studio.background.choose();
  // The first start fails at the upload: the host sees one alert and the room isn't tried.
  uploaded.mockRejectedValueOnce(new Error('No connection'));
  await startWithVoice(studio, stream);
  expect(alerted).toHaveBeenCalledTimes(1);
  expect(opened).not.toHaveBeenCalled();

  uploaded.mockResolvedValueOnce({ id: 3, url: '', clear: { url: 'https://kept' } });
  // The upload works now but the room refuses. The start after that finds the picture already
  // uploaded, so the count stays at two: one failure and one success.
  opened.mockResolvedValueOnce(false);
  await startWithVoice(studio, stream);
  await startWithVoice(studio, stream);
  expect(uploaded).toHaveBeenCalledTimes(2);
  // The topic arrives with its spaces, since it is trimmed only for the checks.
  expect(opened).toHaveBeenLastCalledWith(
    expect.objectContaining({
      topic: ' Songs ',
      category: 'chat',
      viewFrom: 'voice_room',
      backgroundImage: 'https://kept',
      backgroundPictureId: 3,
      isVideoStreaming: false,
    }),
  );
});

it('waits for the check of a picture that was chosen a moment ago', async () => {
  // This user is no angel, so the picture has to pass the moderation answered below.
  session.user = Object.assign(new User(), { id: 7, enableUploadStreamerBackground: true });
  jest.spyOn(client, 'imageModeration').mockResolvedValueOnce({ invalid: false });
  uploaded.mockResolvedValueOnce({ url: '', clear: { url: 'https://kept' } });
  const { background } = createStudio();
  await background.choose();
  // If publish didn't wait for the check, it would find no picture yet and answer without a url.
  expect((await background.publish()).backgroundImage).toBe('https://kept');
});

it('offers the last picture again, but not over one that was chosen meanwhile', async () => {
  // Takes over the promise's resolve, so the test decides when the database answers.
  let answer = (_: { url: string; backgroundPictureId: number }) => {};
  const reading = new Promise<{ url: string; backgroundPictureId: number }>((resolve) => {
    answer = resolve;
  });
  jest.spyOn(database, 'getRadioBackgroundImage').mockReturnValue(reading);
  const [patient, quick] = [createStudio(), createStudio()];
  for (const { background } of [patient, quick]) background.load();
  // This choice falls between the start of the reading and its answer, the moment in which a
  // preset could overwrite it.
  await quick.background.choose();
  answer({ url: 'https://last', backgroundPictureId: 2 });
  // Gives both loads the chance to take up the answer before the results are compared.
  await reading;
  expect(await patient.background.publish()).toEqual({
    backgroundImage: 'https://last',
    backgroundPictureId: 2,
  });
  expect(quick.background.get().picture?.url).toBe('chosen');
});

it('lets hosts see themselves first, once they may be seen', async () => {
  const studio = createStudio();
  // Only the camera is refused, so the start gets past the microphone and stops at the second
  // question.
  jest
    .mocked(requestPermission)
    .mockImplementation(async (wanted) => (wanted === 'camera' ? 'denied' : 'granted'));
  // The refusal shows a dialog, which needs more of the navigator than push.
  const dialogs = { dismissLightBox() {}, showLightBox: jest.fn(() => () => {}) };
  await startWithVideo(studio, {
    ...stream,
    navigator: { push, ...dialogs } as unknown as Navigator,
  });
  expect(push).not.toHaveBeenCalled();

  jest.mocked(requestPermission).mockResolvedValue('granted');
  await startWithVideo(studio, stream);
  // The preview has been pushed, but the room waits for createStreaming, which is called by hand
  // below.
  expect(opened).not.toHaveBeenCalled();
  const [{ screen, passProps }] = push.mock.lastCall;
  expect(screen).toBe('views.VideoPreviewView');
  expect(await passProps.createStreaming(() => true)).toBe(true);
  expect(opened).toHaveBeenCalledWith(expect.objectContaining({ isVideoStreaming: true }));
});

it('opens nothing for a host who leaves while the start is running', async () => {
  const studio = createStudio();
  studio.change({ topic: 'Songs', sticker: {} });
  // isWanted reads this variable at each call, so setting it to false in the middle of a start
  // acts like leaving the screen.
  let isOpen = true;
  const leaving = { ...stream, isWanted: () => isOpen };
  // First case: the host leaves during the microphone question. The refusal that follows must not
  // bring up a dialog.
  jest.mocked(requestPermission).mockImplementationOnce(async () => {
    isOpen = false;
    return 'denied';
  });
  await startWithVoice(studio, leaving);

  isOpen = true;
  await studio.background.choose();
  // Second case: the host leaves during an upload that then fails, and no alert may appear.
  uploaded.mockImplementationOnce(async () => {
    isOpen = false;
    throw new Error('No connection');
  });
  await startWithVoice(studio, leaving);

  isOpen = true;
  // Third case: the camera is granted, but the host has gone by then, so no preview may be pushed.
  jest.mocked(requestPermission).mockImplementation(async (wanted) => {
    if (wanted === 'camera') isOpen = false;
    return 'granted';
  });
  await startWithVideo(studio, leaving);
  expect(opened).not.toHaveBeenCalled();
  expect(push).not.toHaveBeenCalled();
  expect(alerted).not.toHaveBeenCalled();
});

it('takes part in campaigns that have gifts, the main one first', () => {
  const campaign = (name_id: string, more = {}) => ({
    name_id,
    float_url: 'https://float',
    ...more,
  });
  const tabs = ['spring', 'none', 'summer'].map((event_name) => ({
    event_name,
    category: event_name,
  }));
  const [spring, summer] = [campaign('spring'), campaign('summer', { main_campaign: true })];
  // The campaigns come in a different order from the tabs, to show that the tabs decide.
  const items = campaignItems(tabs, [summer, spring, campaign('none', { float_url: '' })]);
  expect(items.map(({ event }) => event)).toEqual([spring, summer]);
  // Summer stands second but is marked as main, which outweighs its place.
  expect(mainCampaign(items)).toBe(summer);
  // With spring alone there is no main campaign, so the first item is taken.
  expect(mainCampaign(items.slice(0, 1))).toBe(spring);
  expect(mainCampaign([])).toBeUndefined();
});
