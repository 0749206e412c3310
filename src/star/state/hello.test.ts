/*
 * Follows a hello from the press to its result and compares the dialogs, offers and requests in
 * their order. The mocked dialogs answer by themselves from mockAnswer and mockText, and
 * everything visible or sent goes into one log. The first tests use plain replies to check who may
 * send and what others are offered. The last group puts a keyed service behind sendLike, so that
 * requests or answers can get lost, and checks the kept text and the open form.
 */
import { ApiClient } from '@/api/ApiClient';
import { openWishes } from '@/core/openWishes';
import { session } from '@/core/session/state';
import { keyedService } from '@/core/testing/keyedService';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import { navigatorOf } from '@/platform/navigator/navigator';
import { PurchaseController } from '@/purchase/PurchaseController';
import type { DialogAction } from '@/ui/dialogs/DialogAction';
import { type Hello, sayHello } from './hello';

/** The visible dialogs, and the sent requests. */
const mockSeen: string[] = [];
/** The pressed button of the first explanation, if it is open. */
let mockAnswer: number | undefined = 1;
/** What the member writes; nothing as long as the form stays open. */
let mockText: string | undefined = '';
/** The initial text of the field. */
let mockReady: unknown;
jest.mock('@/ui/dialogs/catalog/catalog', () => ({
  catalog: async () => ({
    likeIntro: (actions: DialogAction[]) => {
      mockSeen.push('intro');
      // Button 0 closes the explanation and button 1 goes on to the hello; undefined presses
      // neither and leaves it open.
      if (mockAnswer !== undefined) actions[mockAnswer]?.onPress?.();
    },
    alert: (_: string, text: string) => mockSeen.push(text),
  }),
}));
jest.mock('@/ui/dialogs/TextDialogBuilder', () => ({
  TextDialogBuilder: class {
    constructor() {
      // biome-ignore lint/correctness/noConstructorReturn: every step of the builder answers the builder
      return new Proxy(this, {
        // Whatever step is read becomes a function that returns the builder, so the chain works
        // without listing its steps.
        get: (_, step, builder) => (actions: { onPress?: (text: string) => void }[]) => {
          // For this step the argument is the initial text, not a list of buttons.
          if (step === 'setTextInputDefaultValue') mockReady = actions;
          // The last button is the one that sends. It is pressed while the form is still being
          // built, so sending starts before the form is registered as open.
          if (step === 'addActions' && mockText !== undefined) actions.at(-1)?.onPress?.(mockText);
          if (step === 'dismiss') mockSeen.push('closed');
          return builder;
        },
      });
    }
  },
}));
jest.mock('@/ui/dialogs/showNotice', () => ({
  showNotice: (_: unknown, __: unknown, text: string) => mockSeen.push(text),
}));

const client = ApiClient.sharedInstance();
const navigator = navigatorOf(1, 1);
const send = jest.spyOn(client, 'sendLike');
const reload = jest.spyOn(client, 'reloadLikesCount');
/**
 * The form doesn't wait for its request, so sayHello may resolve before the result is in the log.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve, 5));

beforeAll(async () => {
  await loadStrings('en');
  jest.spyOn(navigator, 'push').mockImplementation(({ screen }) => void mockSeen.push(screen));
  // Spied on the prototype, because a new controller is made for the offer of more hellos.
  const shop = PurchaseController.prototype;
  jest.spyOn(shop, 'showIntro').mockImplementation(async (kind, options) => {
    mockSeen.push(`${kind} ${options?.introBtnEvent?.btnName}`);
  });
  jest
    .spyOn(shop, 'showCoin')
    .mockImplementation(async (scenario) => void mockSeen.push(`cans for ${scenario}`));
});

beforeEach(() => {
  mockSeen.length = 0;
  mockText = '';
  // The device counts as introduced, so the explanation appears only in the test that removes this
  // entry.
  localStorage.setItem('firstTimeClickLike', 'true');
  // The reset also drops the rejections that an earlier test has left on the spy.
  send.mockReset().mockImplementation(async ({ message }) => {
    mockSeen.push(`sent ${message}`);
    return { likes_count: 4 };
  });
  reload.mockReset().mockImplementation(async () => {
    mockSeen.push('asked');
    // Asking again finds nothing, so a member whose count is 0 or missing is refused after
    // 'asked'.
    return { likes_count: 0 };
  });
});

async function greet(me: object, member: object = {}, more: Partial<Hello> = {}) {
  session.user = Object.assign(new User(), me);
  const somebody = Object.assign(new User(), { id: 5 }, member);
  await sayHello({ navigator, member: somebody, onSent: () => mockSeen.push('shown'), ...more });
  await settle();
  // This is the log itself, not a copy. It isn't emptied between calls, so a second call in one
  // test returns the words of both.
  return mockSeen;
}

/**
 * The count is left out, so the service has to be asked unless a row sets it.
 */
const premium = { membership: { is_star_premium: true }, starLikeConfig: { daily_quota: 5 } };
const masked = {
  starNearbyConfig: { is_blurred: true },
  enableNearbyVisitorListShowRealInfo: { enable: true },
};
/**
 * The 5 is the daily_quota of the premium fields above.
 */
const noneLeft = 'No more Waves today. 5 Waves after 24 hours.';

// Each row holds the end of the test's name, the expected log, the sender's fields, the member's
// fields and further options. The text is empty here, which is sent as null. With one hello left
// the count is trusted and nothing is asked; with 0 the service is asked before the refusal.
it.each<[string, string[], object, object?, Partial<Hello>?]>([
  ['who waved first', ['sent null', 'shown'], {}, { likedByOther: true }],
  ['who takes them for free', ['sent null', 'shown'], {}, { isStarLikeFree: true }],
  ['with one left', ['sent null', 'shown'], { ...premium, likesCount: 1 }],
  ['with none left', ['asked', noneLeft], { ...premium, likesCount: 0 }],
  [
    'with none left and none to come',
    ['asked', 'You have no Waves left.'],
    { ...premium, starLikeConfig: undefined },
  ],
  [
    'with none left where more are sold',
    ['asked', 'cans for hello'],
    { ...premium, helloIntroConfig: { enabled: true } },
  ],
  ['without the plan', ['star_premium online_all_profile_wink_buy'], {}],
  [
    'with the plan below',
    ['premium near_profile_wink_buy'],
    { membership: { is_match_premium: true } },
    {},
    { contentType: 'starNearby' },
  ],
  ['in a list', ['premium wink_buy'], {}, {}, { contentType: 'starAll', isInList: true }],
  [
    'in a masked list, also to whoever waved first',
    ['premium near_wink_buy'],
    masked,
    { likedByOther: true },
    { contentType: 'starNearby', isInList: true },
  ],
])('says hello to somebody %s', async (_, seen, me, member = {}, more = {}) => {
  expect(await greet(me, member, more)).toEqual(seen);
});

it('is explained once on a device, whatever the answer, and waits for it', async () => {
  localStorage.removeItem('firstTimeClickLike');
  mockAnswer = undefined;
  // Nothing is stored while the explanation is open, so the next press must show it again.
  expect(await greet({}, { likedByOther: true })).toEqual(['intro']);
  mockAnswer = 0;
  // Closing it stores the answer but sends nothing.
  expect(await greet({}, { likedByOther: true })).toEqual(['intro', 'intro']);
  // Each call makes a new user, so the knowledge that it was explained can only come from the
  // device.
  expect(await greet({}, { likedByOther: true })).toEqual(['intro', 'intro', 'sent null', 'shown']);
  // The setup before each test doesn't restore this variable.
  mockAnswer = 1;
});

it('sends what was written, and tells of every failure', async () => {
  mockText = ' Hi! ';
  expect(await greet(premium, { likedByOther: true })).toEqual(['sent Hi!', 'shown']);
  mockText = '';
  const failed = 'Oops, something went wrong.';
  // Removes the words of the first call, since the log goes on growing within a test.
  mockSeen.length = 0;
  send.mockRejectedValue(new Error('offline'));
  expect(await greet({}, { likedByOther: true })).toEqual([failed]);
  reload.mockRejectedValue(new Error('offline'));
  // Here the count is missing, so the service is asked first. That failure brings the second
  // notice, and sending is never reached.
  expect(await greet(premium)).toEqual([failed, failed]);
});

describe('a hello that did not get through', () => {
  // The texts that the service has really processed; one that was cut off on its way is not among
  // them.
  let sent: unknown[];
  const service = keyedService(({ message }: { message?: string | null }) => {
    sent.push(message);
    return { likes_count: 4 };
  });
  // Lists and profiles have separate records of a member.
  const member = () => Object.assign(new User(), { id: 6, likedByOther: true });
  // Without a text the form stays open and nothing is sent, which lets a test read the initial
  // text from mockReady.
  async function write(text?: string) {
    mockText = text;
    mockSeen.length = 0;
    await sayHello({ navigator, member: member(), onSent: () => mockSeen.push('shown') });
    await settle();
    return mockSeen;
  }
  beforeEach(() => {
    sent = [];
    session.user = new User();
    // The outer setup runs first, so this replaces its plain reply.
    send.mockImplementation(service.operation as never);
    // Logs nothing, so a recount after a failure doesn't show up in the expected lists.
    reload.mockResolvedValue({ likes_count: 4 });
  });

  it('keeps its words for the next attempt, which may correct them', async () => {
    service.line.push('cut');
    await write('Hi!');
    expect(await write('Hello!')).toEqual(['shown']);
    // The second form opened with the words of the failed attempt, although it belongs to another
    // record with the same id.
    expect(mockReady).toBe('Hi!');
    await write('Again');
    // Success empties the kept text, so the third form starts blank. 'Hi!' never reached the
    // service.
    expect([mockReady, sent]).toEqual(['', ['Hello!', 'Again']]);
  });

  it('is shown where it had arrived after all, and the corrected words wait', async () => {
    service.line.push('lost', 'cut');
    await write('Nise to meet you');
    // The earlier hello turns out to have arrived: the form is closed and the hello shown, then
    // the notice explains why the new words were held back.
    expect(await write('Nice to meet you')).toEqual([
      'closed',
      'shown',
      'What you sent before has worked after all. Please look before you send this, too.',
    ]);
    expect(sent).toEqual(['Nise to meet you']);
  });

  it('closes the form that was opened for another try as soon as it is known to have arrived', async () => {
    service.line.push('lost', 'cut');
    await write('Hi!');
    await write();
    expect(mockReady).toBe('Hi!');
    await openWishes.settle();
    // No button was pressed in the second form: the late answer alone closes it and shows the
    // hello.
    expect(mockSeen).toEqual(['closed', 'shown']);
    await write();
    // The late answer has also emptied the kept text, and the service has processed the hello just
    // once.
    expect([mockReady, sent]).toEqual(['', ['Hi!']]);
  });
});
