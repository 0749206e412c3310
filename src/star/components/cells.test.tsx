/*
 * Renders real cells inside a ListProvider and checks what a press leads to. The server call, the
 * call presenter, the paywall and the navigator's push are replaced, and the last three write a
 * line into one shared log instead of acting. Comparing the whole log proves both that the
 * expected thing happened and that nothing else logged did. The show helper signs a user in, loads
 * the list and renders one cell for each person.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import { CallPresenter } from '@/call/CallPresenter';
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { PurchaseController } from '@/purchase/PurchaseController';
import { startPhone } from '@/ui/dialogs/testPhone';
import { type ContentType, mainLiveList } from '../state/contentTypes';
import { starList } from '../state/starLists';
import { CardLine } from './CardLine';
import { ListProvider } from './Listed';
import { StarGridCell } from './StarGridCell';
import { StarlistCell } from './StarlistCell';
import { StarlistPremiumChatCell } from './StarlistPremiumChatCell';

jest.mock('@/core/tracking/reportEvent');
const seen: string[] = [];
const client = ApiClient.sharedInstance();
const user = (fields: object) => Object.assign(new User(), fields);
/**
 * Ids run from 5 to 7, apart from the viewer's 1, so nobody sees themselves.
 */
const people = ['Ada', 'Ellen', 'Mia'].map((name, i) =>
  user({ id: 5 + i, name, profilePicture: {}, callable: true, isAngel: true }),
);
jest.spyOn(client, 'fetchProfession').mockImplementation(async () => [people, {}]);
jest
  .spyOn(CallPresenter.sharedInstance(), 'callStar')
  .mockImplementation(({ name }) => void seen.push(`call ${name}`));
// Replaced on the prototype because the code under test creates its own controllers.
jest
  .spyOn(PurchaseController.prototype, 'showIntro')
  .mockImplementation(async () => void seen.push('paywall'));

const tell = (text: string) => void seen.push(text);
let navigator: Navigator;
// Each test gets a fresh navigator, and push is replaced after it exists. The log is emptied in
// place, since the mocks hold on to the same array.
beforeEach(async () => {
  navigator = await startPhone();
  jest.spyOn(navigator, 'push').mockImplementation(({ title }) => void seen.push(`see ${title}`));
  seen.length = 0;
});

/**
 * The user has to be set before the list starts and the cells render, because both may depend on
 * who is looking. The list is cleared first, so that members from an earlier test do not remain.
 */
async function show(Cell: typeof StarlistCell, contentType: ContentType, me: object) {
  session.user = user({ id: 1, ...me });
  starList(contentType).clear();
  await starList(contentType).start();
  const list = { contentType, navigator, buttonClickEvent() {}, bannerEvent() {} };
  render(
    <ListProvider value={{ ...list, tell, onGreeted() {} }}>
      {people.map((member) => (
        <Cell key={member.id} member={member} />
      ))}
    </ListProvider>,
  );
}
/**
 * Several buttons may match a name, so place picks one, the first by default. The awaited promise
 * lets handlers get past a first asynchronous step before the log is read.
 */
const press = async (name: string | RegExp, place = 0) => {
  fireEvent.click(screen.getAllByRole('button', { name })[place] as HTMLElement);
  await Promise.resolve();
};

const masked = {
  starNearbyConfig: { is_blurred: true },
  enableNearbyVisitorListShowRealInfo: { enable: true },
};

it.each([
  ['rows', StarlistCell],
  ['cards', StarGridCell],
])('masks all %s but the first, and none for who has the plan', async (_, Cell) => {
  await show(Cell, 'starNearby', masked);
  // queryByText gives null for a missing text, which expect.anything() does not accept, so both
  // the real name and the mask must be present.
  expect([screen.queryByText('Ada'), screen.queryByText('*****')]).toEqual([
    expect.anything(),
    expect.anything(),
  ]);
  expect(screen.queryByText('Ellen')).toBeNull();
  // Pressing a masked member must end at the paywall; a "see" entry in the log would mean that the
  // member was opened.
  await press(/\*{5}/);
  expect(seen).toEqual(['paywall']);
});

it('explains the sign of somebody who is verified, and opens nobody for that', async () => {
  // This changes the shared Ada, who keeps the sign in the tests after this one.
  Object.assign(people[0] as User, { isRealityIdentify: true });
  await show(StarlistCell, 'starAll', {});
  fireEvent.click(screen.getByRole('img', { name: 'Authenticated as a real person' }));
  // A press that also reached the row would add "see Ada" here.
  expect(seen).toEqual(['Authenticated as a real person']);
});

it('calls a host at once where that is wanted, and shows them by their name', async () => {
  await show(StarlistPremiumChatCell, 'starAll', {
    premiumChatGridConfig: { enabled: true, call_directly: true },
  });
  // The card's name begins with the call, the foot's with the host, so the anchored patterns tell
  // the two press areas apart.
  await press(/^Call: Ada/);
  await press(/^Ada/);
  expect(seen).toEqual(['call Ada', 'see Ada']);
});

it('names the school of a host on the tab of verified schools', () => {
  session.user = user({ id: 1, favorLanguages: [1] });
  const tabs = [{ default_text: 'Students', category: 'school_verified', version: 1 }];
  session.config = { radio_tab: { tabs_en: tabs } };
  const members = [user({ id: 9, name: 'Ann', schoolInfo: [{ nickname: 'Riverside' }] })];
  const list = { contentType: mainLiveList(), navigator, buttonClickEvent() {}, bannerEvent() {} };
  render(
    <ListProvider value={{ ...list, tell, onGreeted() {} }}>
      <CardLine line={{ key: 'one', members }} kind="rooms" />
    </ListProvider>,
  );
  // getByText throws when the text is missing, so this line is the assertion.
  screen.getByText('Riverside');
});
