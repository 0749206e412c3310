/*
 * Plays the renaming dialogs against a fake navigator that keeps the last dialog instead of
 * drawing it. Each case presses the buttons of that dialog, then lets the member's cans grow twice
 * and checks which names reached `onChange`.
 */
import { act, renderHook } from '@testing-library/react';
import { changeUser } from '@/core/session/member';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import type { LightBoxOptions, Navigator } from '@/platform/navigator/types';
import { PurchaseController } from '@/purchase/PurchaseController';
import { useNickname } from './useNickname';

jest.mock('@/core/refreshUserCoin');
jest.useFakeTimers();

let shown: LightBoxOptions | undefined;
const navigator = {
  dismissLightBox() {},
  showLightBox(options: LightBoxOptions) {
    shown = options;
    return () => {};
  },
} as unknown as Navigator;

interface Answer {
  text?: string;
  onPress?: (...typed: string[]) => void;
}

/** Presses the last button of the open dialog, or the first one. */
async function answer(isYes: boolean, ...typed: string[]) {
  // The two kinds of dialog keep their buttons in different places: directly in the props, or
  // under `settings`.
  const { actions, settings } = Object(shown?.passProps);
  const buttons: Answer[] = actions ?? settings.actions;
  // Cleared before the press, so that afterwards `shown` holds only a dialog which this answer has
  // opened.
  shown = undefined;
  await act(async () => buttons.at(isYes ? -1 : 0)?.onPress?.(...typed));
  await act(async () => jest.runAllTimers());
}

beforeAll(() => loadStrings('en'));

const paid = { nicknameChangedCount: 1 };

// `store` is how often the shop must open, and `names` what `onChange` must receive in total. With
// 0 cans and consent the shop opens once and Mia arrives after the purchase; without consent
// neither happens.
it.each<[string, Partial<User>, { agrees?: boolean; store?: number; names: string[] }]>([
  ['is free the first time', { coin: 0 }, { names: ['Mia'] }],
  ['is taken when the member agrees to pay', { ...paid, coin: 100 }, { names: ['Mia'] }],
  ['waits for the cans that are missing', { ...paid, coin: 0 }, { store: 1, names: ['Mia'] }],
  ['is forgotten when the member declines', { ...paid, coin: 0 }, { agrees: false, names: [] }],
])('another name %s', async (_, member, { agrees = true, store = 0, names }) => {
  session.user = Object.assign(new User(), member);
  const onChange = jest.fn();
  const opened = jest.spyOn(PurchaseController.prototype, 'showCoin').mockResolvedValue();
  const { result } = renderHook(() =>
    useNickname({ name: 'Lea', savedName: 'Lea', onChange, navigator }),
  );
  // The dialog may appear only after timers have run, so they are run before the first answer.
  act(() => void result.current());
  await act(async () => jest.runAllTimers());
  await answer(true, 'Mia', 'Lea');
  // The free case has no second dialog, so there is nothing to answer.
  if (shown) await answer(agrees);
  expect(opened).toHaveBeenCalledTimes(store);

  // Buying cans twice takes the name once.
  act(() => changeUser({ coin: 500 }));
  // By now the name has been handed over, so a second rise in cans must not report it again.
  act(() => changeUser({ coin: 600 }));
  expect(onChange.mock.calls.flat()).toEqual(names);
  opened.mockRestore();
});
