/*
 * Tests when the start covers are shown, and above all when they are not. Each cover function
 * answers true if it put up its picture and false if it did not. The picture's prefetch and the
 * navigator's light box are mocked, so a test controls whether and when the picture arrives, while
 * the session and localStorage are real shared state that is set up anew before each test.
 */
import { Image } from 'react-native';
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import type { Occasion } from '@/core/mainScreen/Occasion';
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import { showPartnerCover, showTutorialCover } from './covers';
import { promoteCampaign } from './promotions';

const prefetch = jest.spyOn(Image, 'prefetch');
/**
 * Returns a function that does nothing, as the real call gives back a way to close the light box.
 */
const showLightBox = jest.fn(() => () => {});
const screen = { navigator: { showLightBox } } as unknown as MainScreen;

/**
 * Only the id varies between campaigns. The picture and address stay the same, so a test with a
 * new id shows that the id tells campaigns apart.
 */
const campaign = (id: number) => ({
  vezuCampaignConfig: {
    enabled: true,
    id,
    cover_image_url: 'a.png',
    cover_url: 'https://a.example',
  },
});
const tutorial = { onboardingTutorialConfig: { enabled: true, banner_url: 'b.png' } };

beforeEach(() => {
  // What one test has shown must not count as seen in the next, or its first answer would be
  // false.
  localStorage.clear();
  session.user = Object.assign(new User(), {
    id: 1,
    favorLanguages: [1],
    ...campaign(1),
    ...tutorial,
  });
  // The span from 2020 to 2100 contains the present, so the promotion is running whenever the
  // tests are.
  const always = { start_time: '2020-01-01T00:00:00Z', end_time: '2100-01-01T00:00:00Z' };
  const promotion = {
    enabled: true,
    version: 1,
    filter_languages: 1,
    promotion_banner_url: 'c.png',
  };
  session.config = { radio_promotion: [{ ...promotion, ...always }] };
});

it.each<[string, Occasion]>([
  ['a partner’s campaign', showPartnerCover],
  ['the tutorial', showTutorialCover],
  ['a campaign of live rooms', promoteCampaign],
])('shows the picture of %s once, and not before it is there', async (_, show) => {
  // The first prefetch fails and later ones succeed. The expected answers follow from that: false
  // without a picture, true on the second visit because the failure didn't count as shown, false
  // on the third because the picture now has been.
  prefetch.mockRejectedValueOnce(new Error('offline')).mockResolvedValue(true);
  const answers = [];
  // The visits are awaited one after another, since each answer depends on what the visit before
  // it left behind.
  for (let visit = 0; visit < 3; visit += 1) answers.push(await show(screen));
  expect(answers).toEqual([false, true, false]);
});

it('shows the next campaign of the same partner', async () => {
  prefetch.mockResolvedValue(true);
  expect(await showPartnerCover(screen)).toBe(true);
  Object.assign(session.user as User, campaign(2));
  expect(await showPartnerCover(screen)).toBe(true);
});

it('does not hold up everything else for a picture that does not come', async () => {
  jest.useFakeTimers();
  // A promise that never settles stands for a picture that never comes, so only a time limit in
  // the cover can end the wait.
  prefetch.mockReturnValueOnce(new Promise(() => {}));
  const shown = showPartnerCover(screen);
  // The asynchronous form lets promise callbacks run between the timers. The call must not be
  // awaited before the clock is moved, or the test would hang.
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await shown).toBe(false);
  jest.useRealTimers();
});

it('leaves a member alone who is busy by the time that the picture has come', async () => {
  prefetch.mockImplementation(async () => {
    // The call begins inside the prefetch, after the cover has started but before its picture is
    // there. A check made only at the start would miss it.
    session.callState = session.CallState.Calling;
    return true;
  });
  expect(await showPartnerCover(screen)).toBe(false);
  // Resets the state by hand, because beforeEach replaces the user and the config but not the call
  // state.
  session.callState = session.CallState.None;
});
