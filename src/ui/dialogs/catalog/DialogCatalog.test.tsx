/*
 * Opens catalog dialogs on a simulated phone and checks what the member sees and which callbacks
 * run, in what order. Each test starts a fresh phone, opens a dialog through `opened`, then
 * presses buttons or lets time pass. Callbacks, mocked requests and store events write to the
 * shared `steps` list, so one comparison proves order, absence and the lack of duplicates at once.
 * Server data goes through `ModelMapper`, so the fixtures use the server's field names.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import { EventBus } from '@/core/EventBus';
import { session } from '@/core/session/state';
import { Mate } from '@/models/Mate';
import { ModelMapper } from '@/models/ModelMapper';
import { RoomCall } from '@/models/RoomCall';
import { User } from '@/models/User';
import { pressBack } from '@/platform/navigator/navigator';
import type { Navigator } from '@/platform/navigator/types';
import { Unreached } from '@/platform/SpokenError';
import { OPENING_MS } from '../LightBoxBuilder';
import { buttons, isOpen, pass, press, startPhone } from '../testPhone';
import type { DialogCatalog as Catalog } from './DialogCatalog';

// Tracking is replaced by an automatic mock, so opening and answering dialogs here reports
// nothing.
jest.mock('@/core/tracking/reportEvent');

describe('the catalog', () => {
  // Only the type is imported at the top. That import is erased, so the module itself first loads
  // in `beforeEach`, after the phone has started.
  let DialogCatalog: typeof Catalog;
  let navigator: Navigator;
  let steps: string[];
  const api = ApiClient.sharedInstance();

  beforeEach(async () => {
    navigator = await startPhone();
    // Some dialogs read texts when their module loads.
    ({ DialogCatalog } = await import('./DialogCatalog'));
    steps = [];
  });
  afterEach(() => {
    jest.useRealTimers();
    jest.restoreAllMocks();
  });

  // Calling `step('skip')` records nothing yet. It returns the callback that does, and `void`
  // drops the length that `push` returns.
  const step = (name: string) => () => void steps.push(name);
  // Puts a member straight into the session, without a login. `fields` is spread last, so a test
  // could even replace the id.
  const signIn = (fields: object) => {
    session.user = ModelMapper({ id: 1, ...fields }, User) as User;
  };
  // Accepts a builder or a promise of one, since `await` takes both. The opening time must pass
  // before a test looks at the dialog or presses anything.
  const opened = async (dialog: unknown) => {
    await dialog;
    await pass(OPENING_MS);
  };

  describe('a match', () => {
    const mate = ModelMapper(
      { id: 5, user: { name: 'Mina', gender: false, age: 24, interests: [{ title: 'Jazz' }] } },
      Mate,
    ) as Mate;
    // Records the reason in place of sending it. The spy is returned so that a test can queue a
    // failure ahead of this recorder.
    const reports = () =>
      jest.spyOn(api, 'sendHangupReport').mockImplementation(async (_, reason) => {
        steps.push(`report ${JSON.stringify(reason)}`);
      });

    it('hides what the server wants hidden', async () => {
      const hidden = { hide_name: true, hide_age: true, hide_distance: true, hide_intro: true };
      signIn({ hide_matcher_config: hidden });
      await opened(DialogCatalog.match(mate, [], navigator));
      // The gender has no setting that hides it, so it must remain while name, age and interests
      // are gone.
      expect(isOpen('Female')).toBe(true);
      expect(document.body.textContent).not.toMatch(/Mina|24|Jazz/);
    });

    it('is left when nobody answers', async () => {
      const start = { text: 'Start', onPress: step('start') };
      await opened(DialogCatalog.matchV2(mate, start, navigator, step('leave')));
      // Longer than the dialog waits for an answer. The missing `start` shows that running out of
      // time doesn't count as accepting.
      await pass(11_000);
      expect(steps).toEqual(['leave']);
    });

    it.each([
      ['match', ['skip']],
      ['matchV2', ['leave']],
      ['incomingStarCall', ['skip']],
    ] as const)('is answered when another dialog takes the place of %s', async (name, expected) => {
      const two = [{ text: 'Skip', onPress: step('skip') }, { text: 'Start' }];
      const call = ModelMapper({ other: { id: 7 } }, RoomCall) as RoomCall;
      // Functions, so that a case opens just its own dialog and not all three.
      const open = {
        match: () => DialogCatalog.match(mate, two, navigator),
        matchV2: () => DialogCatalog.matchV2(mate, {}, navigator, step('leave')),
        incomingStarCall: () => DialogCatalog.incomingStarCall(call, two, navigator),
      };
      await opened(open[name]());
      act(() => void DialogCatalog.liveHint(navigator));
      // A minute gives any countdown left over from the replaced dialog the time to fire. A second
      // entry in `steps` would mean that it was answered twice.
      await pass(60_000);
      expect(steps).toEqual(expected);
    });

    it('is left without a report by whoever turns back at the reason', async () => {
      reports();
      await opened(DialogCatalog.matchV2(mate, { text: 'Start' }, navigator, step('leave')));
      press('Block/Report');
      await pass(1000);
      fireEvent.click(screen.getByText('Other'));
      await pass(1000);
      // Going back at the text for "Other" must still leave the match, but with no report entry in
      // `steps`.
      act(() => void pressBack());
      expect(steps).toEqual(['leave']);
    });

    it('is left once the member has said why, and the report follows as soon as there is a connection', async () => {
      // The first attempt fails as if there were no connection and leaves no trace in `steps`.
      // Later attempts reach the recorder.
      reports().mockRejectedValueOnce(new Unreached());
      await opened(DialogCatalog.matchV2(mate, { text: 'Start' }, navigator, step('leave')));
      press('Block/Report');
      await pass(9000);
      // Opening the list of reasons is not an answer yet, so the match must not have been left.
      expect(steps).toEqual([]);
      fireEvent.click(screen.getByText('Other'));
      await pass(1000);
      fireEvent.change(screen.getByRole('textbox'), { target: { value: 'Too loud' } });
      press('Submit');
      // Checked right after the press, with no time passed: leaving must not wait for the report,
      // whose first attempt fails.
      expect(steps).toEqual(['leave']);
      await pass(3000);
      expect(steps).toEqual(['leave', 'report {"reason_code":"other","reason":"Too loud"}']);
    });
  });

  describe('an incoming paid call', () => {
    const ring = async (call: object = {}) => {
      const other = {
        id: 7,
        is_angel: true,
        angel_price_per_min: 12,
        angel_video_price_per_min: 20,
      };
      // `call` is spread last, so a case can add the room type beside the caller's prices.
      const roomCall = ModelMapper({ other, ...call }, RoomCall) as RoomCall;
      const actions = [
        { text: 'Skip', onPress: step('skip') },
        { text: 'Answer', onPress: step('answer') },
      ];
      await opened(DialogCatalog.incomingStarCall(roomCall, actions, navigator));
    };

    it.each([
      ['with the price', { membership: { is_star_premium: true } }, ['Start Chat', 'Close']],
      ['with two buttons', {}, ['Skip', 'Answer']],
    ])('%s, is declined once when left alone', async (_, member, expected) => {
      signIn(member);
      await ring();
      // The button with the price yields no name here, so the fallback supplies the text to
      // compare.
      expect(buttons().map((name) => name ?? 'Start Chat')).toEqual(expected);
      await pass(30_000);
      expect(steps).toEqual([]);
      // Brings the total to 70 seconds. The call is declined somewhere after the first 30, and
      // only once.
      await pass(40_000);
      expect(steps).toEqual(['skip']);
    });

    it.each([
      ['voice', {}, false, '12/Min'],
      ['video', { call: { room_type: 'video_call' } }, false, '20/Min'],
      ['a coupon', {}, true, undefined],
    ])('tells what it costs: %s', async (_, call, hasCoupon, price) => {
      signIn({ membership: { is_star_premium: true } });
      jest.spyOn(User.prototype, 'isAngelCallCouponAvailable').mockReturnValue(hasCoupon);
      await ring(call);
      // With a coupon no text ends in "Min", so the query gives null and the comparison is with
      // `undefined`.
      expect(screen.queryByText(/Min$/)?.textContent).toBe(price);
    });
  });

  it.each([
    ['enough cans, agreed for good', 30, true, ['confirmed', 'send']],
    ['enough cans, this time', 30, false, ['send']],
    ['too few cans', 29, false, ['store match_invitation']],
  ])('an invitation costs: %s', async (_, coin, staysTicked, expected) => {
    // The price is 30, so the cases with 30 and 29 cans test both sides of the limit: an exact
    // match is enough.
    signIn({ coin, match_restriction_config: { invitation_price: 30 } });
    jest.spyOn(User.prototype, 'setMatchInvitationPriceFlag').mockImplementation(step('confirmed'));
    const store = EventBus.addListener('OpenCoinStore', ({ scenario }) =>
      steps.push(`store ${scenario}`),
    );
    await opened(DialogCatalog.sendMatchFriendInvitation(navigator, step('send')));
    // Cans earned meanwhile don't count.
    if (session.user) session.user.coin = 1000;
    // The box may be absent when there are too few cans, hence the query that doesn't throw. It
    // starts ticked, so a click means "this time only".
    const box = screen.queryByRole('checkbox');
    if (box && !staysTicked) fireEvent.click(box);
    press('Wave');
    // Removed before the check, so that a failing comparison can't leave the listener behind for
    // later tests.
    store.remove();
    expect(steps).toEqual(expected);
  });

  it.each([
    [2, false],
    [3, true],
  ])('asks for a store rating only from happy members: %s stars', async (stars, isAsked) => {
    const submit = jest.spyOn(api, 'submitMyRating').mockResolvedValue(undefined);
    await opened(DialogCatalog.AppStoreRatingDialog(navigator, 'call'));
    // A string name has to match in full, so two stars don't also find the button with three.
    fireEvent.click(screen.getByRole('radio', { name: '★'.repeat(stars) }));
    press('Submit');
    await pass(1000);
    // The rating is sent for two stars as well as three. Only the question about the store depends
    // on the number.
    expect(submit).toHaveBeenCalledWith(stars, 'call');
    expect(isOpen('Thx! Rate us on the store?')).toBe(isAsked);
  });
});
