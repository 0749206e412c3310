/*
 * Presses the public switch against a simulated service and checks, in order, what the member sees
 * and what is sent. Dialogs and requests write words into one log, while opening and closing the
 * channel also flip isPublic. The begin helper sets up the user and the hook and returns a
 * function for one turn: it presses, waits, compares the switch with the service and hands over
 * the words of that turn. Turns within a test build on each other's state.
 */
import { renderHook } from '@testing-library/react';
import { act } from 'react';
import { ApiClient } from '@/api/ApiClient';
import { ServerError } from '@/api/ServerError';
import { RemoteConfigManager } from '@/core/RemoteConfigManager';
import { session } from '@/core/session/state';
import type { HostTerms } from '@/earnings/screens';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import { coverScreen } from '@/platform/coverings';
import { navigatorOf } from '@/platform/navigator/navigator';
import type { DialogSettings } from '@/ui/dialogs/DialogSettings';
import { switchPublic, usePublicSwitch } from './goPublic';

/**
 * The factories of jest.mock are hoisted above the imports and may only refer to outer variables
 * whose names begin with mock.
 */
const mockSeen: string[] = [];
/** The index of the button that the member presses. */
let mockChoice = 0;
/**
 * The callback of the profile editor, kept so that a test can end the editing whenever it likes.
 */
let mockEdit = () => {};
// Title and text are joined by a space, so a failure with an empty text ends in one, as in 'Not
// now. '.
jest.mock('@/platform/alerts', () => ({
  alert: (title: string, text: string) => mockSeen.push(`${title} ${text}`),
}));
jest.mock('@/rewards/openSpotlightPanel', () => ({
  openSpotlightPanel: () => mockSeen.push('spotlight'),
}));
// Showing the dialog logs its title and presses the chosen button at once. A button without
// onPress, such as the cancelling one of the reminder, does nothing more.
jest.mock('@/ui/dialogs/DialogBuilder', () => ({
  DialogBuilder: class {
    show: () => void;
    constructor(_: unknown, { title, actions }: DialogSettings) {
      this.show = () => {
        mockSeen.push(String(title));
        actions?.[mockChoice]?.onPress?.();
      };
    }
  },
}));
jest.mock('@/ui/dialogs/catalog/catalog', () => ({
  catalog: async () => ({
    promptUpdateInfo: (edited: () => void) => {
      mockSeen.push('edit');
      mockEdit = edited;
    },
    winkAnswerDialog: () => mockSeen.push('wink'),
  }),
}));

const client = ApiClient.sharedInstance();
const navigator = navigatorOf(1, 1);
/** The service's state. */
let isPublic = false;
/**
 * The hook only asks whether there is a time at all, so its value doesn't matter.
 */
const since = '2026-05-01T12:00:00Z';

beforeAll(() => loadStrings('en'));
beforeEach(() => {
  mockSeen.length = 0;
  jest.restoreAllMocks();
  // The reply is worked out when the request is made, not when the spy is set up, so isPublic
  // changes only with a real call.
  const answer =
    <T>(name: string, reply: () => T) =>
    async () => {
      mockSeen.push(name);
      return reply();
    };
  const video = answer('video', () => ({ success: true }));
  jest.spyOn(client, 'toggleVideoCall').mockImplementation(video);
  jest.spyOn(client, 'channelCreate').mockImplementation(
    answer('open', () => {
      isPublic = true;
      return { created_channel_at: since };
    }),
  );
  jest.spyOn(client, 'channelDestroy').mockImplementation(
    answer('close', () => {
      isPublic = false;
    }),
  );
  // Reads isPublic at the time of the call and logs nothing, so reloading the user adds no word to
  // the expected lists.
  jest
    .spyOn(client, 'meShow')
    .mockImplementation(async () =>
      Object.assign(new User(), { id: 1, createdChannelAt: isPublic ? since : undefined }),
    );
});

function begin(fields: object, wasPublic = false) {
  isPublic = wasPublic;
  // The given fields come last and win. For a member who isn't public the time is false, which the
  // hook reads as off.
  session.user = Object.assign(new User(), { createdChannelAt: wasPublic && since }, fields);
  const { result } = renderHook(usePublicSwitch);
  // Without isOn nothing is pressed: the turn only collects what an earlier callback has set off.
  return async (isOn?: boolean) => {
    await act(async () => {
      if (isOn !== undefined) void switchPublic(isOn, navigator);
      // The press is not awaited. This pause inside act lets its requests, the mocked timers and
      // the offers that run on their own finish before the check.
      await new Promise((resolve) => setTimeout(resolve, 5));
    });
    // The switch is always usable afterwards, and shows the service's state.
    expect(result.current).toEqual({ isOn: isPublic, isBusy: false });
    // Empties the log while returning it, so the next turn starts with none of these words.
    return mockSeen.splice(0);
  };
}

it('follows the service through every ending', async () => {
  const turn = begin({});
  expect(await turn(true)).toEqual(['open']);
  expect(await turn(false)).toEqual(['close']);
  jest.mocked(client.channelCreate).mockRejectedValueOnce(new ServerError({ message: 'Not now.' }));
  expect(await turn(true)).toEqual(['Not now. ']);
  // The request arrives, but its answer is lost.
  jest.mocked(client.channelCreate).mockImplementationOnce(async () => {
    isPublic = true;
    throw new Error('offline');
  });
  // One alert, whatever its wording. The check within the turn also proves that the switch is on,
  // although the request threw.
  expect(await turn(true)).toHaveLength(1);
});

it('asks for a profile first, and goes on only with one', async () => {
  const turn = begin({ enableForceUploadProfile: true, gender: true });
  expect(await turn(true)).toEqual(['edit']);
  // The editor ends with the profile still incomplete, so the callback finds the same condition as
  // before and sends nothing.
  act(mockEdit);
  expect(await turn()).toEqual([]);
  Object.assign(session.user ?? {}, { interests: [{ title: 'Cats' }], profilePicture: {} });
  act(mockEdit);
  expect(await turn()).toEqual(['open']);
});

it('offers one thing at a time, and nothing over a sheet', async () => {
  jest.spyOn(RemoteConfigManager.sharedInstance(), 'isSpotlightEnable').mockReturnValue(true);
  const spotlightConfigInfo = { is_enable_at_region: true };
  const turn = begin({ spotlightConfigInfo, winkFemaleConfig: { topic: 'Tea?' } });
  jest.spyOn(User.prototype, 'shouldShowWinkReplyDialog').mockResolvedValue(true);
  // While the screen is covered the channel still opens, but no offer follows.
  const closed = coverScreen();
  expect(await turn(true)).toEqual(['open']);
  closed();
  expect(await turn(true)).toEqual(['open', 'spotlight']);
  // The spotlight was noted on the device by the turn before, so the choice falls through to the
  // wink.
  expect(await turn(true)).toEqual(['open', 'wink']);
});

it('asks before it dims a spotlight', async () => {
  const spotlightConfigInfo = {
    enabled: true,
    end_at: new Date(Date.now() + 60_000).toISOString(),
  };
  const turn = begin({ spotlightConfigInfo }, true);
  mockChoice = 0;
  expect(await turn(false)).toEqual(['Reminder']);
  // The second button starts the closing itself, so the reminder and the request come in the same
  // turn.
  mockChoice = 1;
  expect(await turn(false)).toEqual(['Reminder', 'close']);
  expect(session.user?.spotlightConfigInfo?.enabled).toBe(false);
});

describe('for a host', () => {
  type Terms = { setAngel: (terms: HostTerms) => void };
  // Plays the screen for the terms: it answers first and reports its closing afterwards. If
  // setAngel was called, the promise is already settled and the closing changes nothing.
  const answering = (answer: (terms: Terms) => void) =>
    jest.spyOn(navigator, 'showLightBox').mockImplementation(({ passProps, onClosed }) => {
      setTimeout(() => {
        answer(passProps as unknown as Terms);
        onClosed?.('closed');
      });
      return () => {};
    });

  it('takes the terms first, and stays closed without them', async () => {
    jest.spyOn(client, 'toggleAngelPeepMode').mockResolvedValue({});
    jest.spyOn(client, 'setStreamOrAngelCategory').mockResolvedValue({});
    const price = jest.spyOn(client, 'changeAngelPrice').mockResolvedValue({});
    const turn = begin({ isAngel: true });
    answering(() => {});
    expect(await turn(true)).toEqual([]);
    answering(({ setAngel }) =>
      setAngel({ price: 20, category: 'music', allowsVideo: true, videoPrice: 40 }),
    );
    // The video setting is sent only once the channel is open.
    expect(await turn(true)).toEqual(['open', 'video']);
    // The mocked price request answers with an empty object, so the price of 20 comes from the
    // terms themselves.
    expect(session.user).toMatchObject({ angelPricePerMin: 20, allowVideoCall: true });
    await turn(false);
    // Terms are sent before the channel is opened, so a refused price leaves it closed and 'open'
    // is missing from the list.
    price.mockRejectedValueOnce(new ServerError({ message: 'Too dear.' }));
    expect(await turn(true)).toEqual(['Too dear. ']);
  });

  it('closes although the second request fails', async () => {
    // This replaces the logging reply, so 'video' is missing. The error is swallowed on the way,
    // so no alert appears either.
    jest.mocked(client.toggleVideoCall).mockRejectedValue(new Error('offline'));
    expect(await begin({ isAngel: true }, true)(false)).toEqual(['close']);
  });
});
