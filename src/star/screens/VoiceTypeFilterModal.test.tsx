/*
 * Checks the filter sheet through what a member presses and sees: the limit on voices, the saved
 * wishes, the offers of the membership and the free choice of anybody. A case sets the session's
 * user and mounts the sheet with open(), presses options by their text and reads back the checked
 * ones with chosen(). A spy stands in for the purchase screen and notes the button name of each
 * offer in `offered`.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { Constants } from '@/core/Constants';
import { RemoteConfigManager } from '@/core/RemoteConfigManager';
import { changeUser } from '@/core/session/member';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import { navigatorOf } from '@/platform/navigator/navigator';
import { storage } from '@/platform/storage';
import { PurchaseController } from '@/purchase/PurchaseController';
import { changeWishes, loadWishes } from '../state/wishes';

jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ bottom: 0 }) }));

const premium = { membership: { is_premium: true } };
const offered: unknown[] = [];
jest
  .spyOn(PurchaseController.prototype, 'showIntro')
  .mockImplementation(async (_, options) => void offered.push(options?.introBtnEvent?.btnName));

/**
 * The pattern is bound only to the end of the text, so 'Friends' finds '😆 Friends' behind its
 * icon. 'Anything' stands in both groups, and the first match is the radio.
 */
const press = (...names: string[]) => {
  for (const name of names)
    fireEvent.click(screen.getAllByText(new RegExp(`${name}$`))[0] ?? document.body);
};
/**
 * Radios come before checkboxes, so the goal leads the result and the voices follow.
 */
const chosen = () =>
  [...screen.getAllByRole('radio'), ...screen.getAllByRole('checkbox')]
    .filter((option) => option.getAttribute('aria-checked') === 'true')
    .map((option) => option.textContent);

let VoiceTypeFilterModal: typeof import('./VoiceTypeFilterModal').default;
beforeAll(async () => {
  // The choices read their texts when they load.
  await loadStrings('en');
  VoiceTypeFilterModal = (await import('./VoiceTypeFilterModal')).default;
});

function open(member: Partial<User>) {
  session.user = Object.assign(new User(), member);
  render(<VoiceTypeFilterModal navigator={navigatorOf(1, 1)} />);
}

beforeEach(() => {
  // The spy keeps pushing into this same array, so it is emptied in place.
  offered.length = 0;
  changeWishes({ wantTarget: 'all', voiceTypes: [] });
  jest.spyOn(RemoteConfigManager.sharedInstance(), 'isVoiceTypeFilterEnable').mockReturnValue(true);
});

it('takes up to three voices, until any will do', async () => {
  open(premium);
  // 'Sweet' would be the fourth voice and stays unchecked.
  press('Friends', 'Deep', 'Husky', 'Warm', 'Sweet');
  expect(chosen()).toEqual(['😆 Friends', 'Deep', 'Husky', 'Warm']);
  press('Apply');
  const voiceTypes = ['deep', 'husky', 'comforting'];
  expect(await loadWishes()).toEqual({ wantTarget: 'new_friendship', voiceTypes });
  expect(await storage.get(Constants.VOICE_TYPE_KEY)).toBe(JSON.stringify(voiceTypes));
  // A second press takes a voice off. With none left, 'Anything' is checked without having been
  // pressed.
  press('Deep', 'Husky', 'Warm');
  expect(chosen()).toEqual(['😆 Friends', 'Anything']);
});

it('offers the membership to those who may not choose, and lets them go on with it', async () => {
  open({ gender: true });
  press('Friends', 'Deep');
  expect(offered).toEqual(['looking_for_filters', 'voice_type_filters']);
  expect(chosen()).toEqual(['Anything', 'Anything']);
  // The sheet stays mounted, so this also proves that it notices a membership bought while it is
  // open.
  act(() => changeUser(premium));
  press('Friends');
  expect(chosen()).toEqual(['😆 Friends', 'Anything']);
});

it('lets women choose whom they look for, and everybody look for anybody', () => {
  open({ gender: false });
  press('Friends', 'Deep');
  expect([offered, chosen()]).toEqual([['voice_type_filters'], ['😆 Friends', 'Anything']]);
  // Otherwise the first sheet would stay in the document, and press() would hit its options.
  cleanup();

  // From an old membership.
  changeWishes({ wantTarget: 'soul_companion', voiceTypes: [] });
  open({ gender: true });
  press('Anything');
  expect(chosen()).toEqual(['Anything', 'Anything']);
});
