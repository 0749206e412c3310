/*
 * Runs the real controller against the local backend and checks which screens it opens, and with
 * which props. `open` loads the app afresh for one phone and signs a member in; `sellTo` lets the
 * mocked phone store answer from the backend's store routes for one store account. A test chooses
 * both, asks the controller for an offer and compares the calls that the navigator recorded. One
 * world and one router serve the whole run.
 */
import type { Navigator } from '@/platform/navigator/types';
import { ApiRequest } from '../../backend/http/ApiRequest';
import { ownRecord } from '../../backend/records/member';
import { makeRouter } from '../../backend/routes/makeRouter';
import { accounts, PASSWORD } from '../../backend/seed/written/accounts';
import { World } from '../../backend/world/World';

const world = new World('http://localhost');
// jsdom lacks it.
globalThis.structuredClone ??= (value) => JSON.parse(JSON.stringify(value));
// `open` finds members by their email, so the accounts have to be registered before any test.
for (const { email, fields } of accounts) world.accounts.register(email, PASSWORD, fields);
const router = makeRouter(world);

/**
 * Jest lifts `jest.mock` to the top and lets its factory use outside variables only if their names
 * begin with 'mock'. The factory hands out this same function after each reset of the modules, so
 * the tests can go on reading its calls.
 */
const mockAlert = jest.fn();
jest.mock('@/platform/alerts', () => ({ alert: mockAlert }));
const mockLoad = jest.fn();
jest.mock('@/platform/store', () => ({ phoneStore: { loadProducts: mockLoad } }));

/** The controller on one of the phones, with a member of the local world signed in, and the paywalls that it opens. */
async function open(phone: string, email: string) {
  // Set before the modules load again, so that whatever they derive from the address at load fits
  // this phone.
  window.history.replaceState(null, '', `/?phone=${phone}`);
  // From here each import gives a new copy. The session has to be imported after this line, or the
  // member would be signed in to a copy that the controller does not see.
  jest.resetModules();
  const { loadStrings } = await import('@/i18n/Strings');
  await loadStrings('en');
  const { session } = await import('@/core/session/state');
  const { ModelMapper } = await import('@/models/ModelMapper');
  const { User } = await import('@/models/User');
  const { PurchaseController } = await import('./PurchaseController');
  const member = world.members.all.find((one) => one.email === `${email}@orlem.example`);
  if (!member) throw new Error(`Nobody is called ${email}`);
  // The trip through JSON leaves plain data, as a response would bring it, with no objects shared
  // with the world.
  session.user =
    ModelMapper(JSON.parse(JSON.stringify(ownRecord(world, member))), User) ?? undefined;
  const opened = jest.fn();
  // Both ways of opening a screen lead to one mock, so a test need not know whether a paywall is
  // pushed or shown as a modal.
  const navigator = { push: opened, showModal: opened } as unknown as Navigator;
  return { controller: new PurchaseController(navigator), navigator, opened };
}

/**
 * Later fields win, so an account or a question may replace the language. `Object` turns a missing
 * answer into an empty object, and `.products` is then undefined instead of an error.
 */
const askStore = (question: string, account: object, details: object) => {
  const fields = { language: 'en', ...account, ...details };
  return Object(
    router.find('POST', `/store/${question}`)?.handle(new ApiRequest(world, [], { fields })),
  );
};
/**
 * Replaces the store's answer from now on; the products are asked for at each load, so purchases
 * made in between can count.
 */
const sellTo = (account: object) =>
  mockLoad.mockImplementation(
    async (ids, type) => askStore('products', account, { ids, type }).products,
  );
// Puts a new store account back before each test, which also undoes a rejection or an old account
// set by the test before.
beforeEach(() => void sellTo({ phone: 'any', account: 'new' }));

const sheet = 'views.PurchaseIntroViewV2';
const list = 'views.PurchaseDetailView';
const card = 'views.PurchaseIntroView';
const popup = 'views.IntroductoryView';
const year = { item: { amount: 12 } };

// Each row names the member, the method, the plan asked for, the screen and some of its props. The
// plan shown may differ from the one asked for: 'star' asks for 'match_premium' and gets the sheet
// for 'premium'. `toMatchObject` ignores props that are not listed, but the outer array has to fit
// exactly, so one call must open one screen. A `freeTrialItem` of `{}` asks only that there be
// one.
describe.each(['android', 'ios'])('on %s', (phone) => {
  it.each([
    [
      'plain',
      'showIntro',
      'star_premium',
      sheet,
      { type: 'star_premium', freeTrialItem: { amount: 1 } },
    ],
    ['plain', 'showIntro', 'premium', sheet, { type: 'premium', freeTrialItem: undefined }],
    ['plain', 'showDetail', 'premium', list, { type: 'premium' }],
    ['trialused', 'showIntro', 'star_premium', list, { type: 'star_premium' }],
    ['star', 'showIntro', 'match_premium', sheet, { type: 'premium' }],
    ['notrial', 'showIntro', 'star_premium', sheet, { type: 'premium' }],
    ['introduction', 'showIntro', 'match_premium', popup, { item: { unit: 'month', amount: 1 } }],
    ['introduction', 'showDetail', 'premium', popup, {}],
    ['introduction', 'showDetail', 'match_premium', list, { type: 'match_premium' }],
    ['classic', 'showIntro', 'premium', list, { type: 'premium' }],
    ['classic', 'showIntro', 'star_premium', card, { type: 'star_premium' }],
    ['sale', 'showIntro', 'match_premium', sheet, { type: 'match_premium', freeTrialItem: {} }],
  ] as const)('%s, %s %s: %s', async (email, ask, kind, screen, passProps) => {
    const { controller, opened } = await open(phone, email);
    await controller[ask](kind);
    expect(opened.mock.calls).toMatchObject([[{ screen, passProps }]]);
  });
});

it.each(['android', 'ios'])(
  'promises nothing that the store account has had: %s',
  async (phone) => {
    // The store account has a history here, while the members have not bought anything themselves.
    // The table above expects the sheet with a trial for 'plain' and 'star_premium'; with this
    // account the same request has to lead to the list.
    const account = { phone, account: 'old' };
    for (const plan of ['star.month.1', 'vip.intro.v4.month.1'])
      askStore('buy', account, { productId: `app.orlem.${plan}`, buyer: '1' });
    sellTo(account);
    const plain = await open(phone, 'plain');
    await plain.controller.showIntro('star_premium');
    expect(plain.opened.mock.calls).toMatchObject([[{ screen: list }]]);
    const introduced = await open(phone, 'introduction');
    await introduced.controller.showIntro('premium');
    expect(introduced.opened.mock.calls).toMatchObject([[{ screen: sheet }]]);
  },
);

// Two different requests must give two equal openings, which `Array(2).fill` spells out.
it.each([
  ['lite', sheet, { type: 'lite_premium', items: { length: 3 } }],
  ['plus', card, { type: 'plus_premium', ...year }],
])('offers %s members one thing, whatever they want', async (email, screen, passProps) => {
  const { controller, opened } = await open('android', email);
  await controller.showIntro('star_premium');
  await controller.showDetail('premium');
  expect(opened.mock.calls).toMatchObject(Array(2).fill([{ screen, passProps }]));
});

it('opens nothing while the store sells nothing, and says so', async () => {
  const { controller, opened } = await open('android', 'plain');
  // Set after `open`, and in place of the answer from `beforeEach`. Both requests below have to
  // finish without throwing, each with an alert of its own.
  mockLoad.mockRejectedValue(new Error('No connection'));
  await controller.showIntro('premium');
  await controller.showCoin();
  expect(opened).not.toHaveBeenCalled();
  expect(mockAlert).toHaveBeenCalledTimes(2);
});

// The third column is the title of the alert, or undefined where the screen is expected without a
// question.
it.each([
  ['android', 'trialused', undefined, { screen: list, passProps: { type: 'star_premium' } }],
  ['ios', 'trialused', undefined, { screen: list, passProps: { type: 'star_premium' } }],
  ['ios', 'plain', undefined, { screen: card, passProps: { type: 'star_premium' } }],
  ['android', 'star', undefined, { screen: sheet, passProps: { type: 'premium' } }],
  ['android', 'lite', undefined, { screen: sheet, passProps: { type: 'lite_premium' } }],
  ['android', 'notrial', undefined, { screen: sheet, passProps: { type: 'premium' } }],
  ['android', 'plain', 'Orlem Keltro', { screen: 'views.PurchaseView' }],
])('on %s, an offer of calls leads the member "%s" on', async (phone, email, question, screen) => {
  // Clears the calls of earlier tests, since the first recorded alert is taken for this one's.
  mockAlert.mockReset();
  const { navigator, opened } = await open(phone, email);
  // Imported after `open` has reset the modules, so that it shares the session in which the member
  // was signed in.
  const { offerCalls } = await import('./offerCalls');
  await offerCalls(navigator);
  // Without an alert the defaults leave both title and button undefined, and the screen must have
  // opened by itself. Otherwise the first button is pressed, and the screen behind it is checked.
  const [title, , [learnMore] = []] = mockAlert.mock.calls[0] ?? [];
  expect(title).toBe(question);
  learnMore?.onPress();
  expect(opened.mock.calls).toMatchObject([[screen]]);
});
