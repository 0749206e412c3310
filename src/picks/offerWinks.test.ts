/*
 * Checks when the two wink offers say yes, using a real User and navigator but a spied showModal
 * and a mocked dialog catalog. Each test puts its own user into the shared session.
 */
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import { navigatorOf } from '@/platform/navigator/navigator';
import { askWinkQuestion, offerWinkHello } from './offerWinks';

/**
 * Jest lifts jest.mock above this line and lets its factory name outer variables that begin with
 * "mock". It is read only once catalog() is called.
 */
const mockAsk = jest.fn();
jest.mock('@/ui/dialogs/catalog/catalog', () => ({
  catalog: async () => ({ winkAnswerDialog: mockAsk }),
}));
const navigator = navigatorOf(1, 1);
const open = jest.spyOn(navigator, 'showModal').mockImplementation();
const topics = [{ id: 1, title: 'The sea?' }];

it('offers a hello once, at the occasion that it is meant for, and never without a topic', async () => {
  const meet = (config: User['winkHelloConfig']) => {
    session.user = Object.assign(new User(), { winkHelloConfig: { enabled: true, ...config } });
  };
  meet({ show_after_toggle: true, topics });
  // Only the toggle occasion is switched on, so 'profile' is refused, the first 'toggle' opens the
  // one modal, and the second is refused as a repeat.
  const offers = ['profile', 'toggle', 'toggle'] as const;
  const answers = [];
  for (const occasion of offers) answers.push(await offerWinkHello(occasion, navigator));
  expect([answers, open.mock.calls.length]).toEqual([[false, true, false], 1]);
  meet({ show_after_profile: true, topics: [] });
  expect(await offerWinkHello('profile', navigator)).toBe(false);
});

it('asks a question only where there is one', async () => {
  const winkFemaleConfig: User['winkFemaleConfig'] = { enabled: true };
  session.user = Object.assign(new User(), { winkFemaleConfig });
  expect(await askWinkQuestion(navigator)).toBe(false);
  // The user holds this same object, so adding the topic here is enough to change the answer.
  winkFemaleConfig.topic = { id: 1, title: 'Why?', answer_type: 'text' };
  expect([await askWinkQuestion(navigator), await askWinkQuestion(navigator)]).toEqual([
    true,
    false,
  ]);
  expect(mockAsk).toHaveBeenCalledTimes(1);
});
