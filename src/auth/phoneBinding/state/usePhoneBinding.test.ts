/*
 * Runs the real hook with the calls of ApiClient replaced, so that its steps and notices can be
 * followed without a service. One test covers a refusal followed by success, the other a code
 * whose acceptance becomes known after enterCode has already ended.
 */
import { act, renderHook } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import { openWishes } from '@/core/openWishes';
import { session } from '@/core/session/state';
import { keyedService } from '@/core/testing/keyedService';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { showNotice } from '@/ui/dialogs/showNotice';
import { PhoneViewStep, usePhoneBinding } from './usePhoneBinding';

// Mocked so that the notice can be read from the call. Its message is the third argument, hence
// the index 2 below.
jest.mock('@/ui/dialogs/showNotice');
jest.mock('@/i18n/Strings', () => ({ Strings: { verifyFailed: 'Verification Failed' } }));

it('goes on when the service has done what was asked, and says when it has not', async () => {
  const client = ApiClient.sharedInstance();
  // A refusal is a reply that resolves with success false, not a rejected promise; the hook itself
  // has to turn it into an error.
  const send = jest.spyOn(client, 'generateOtp').mockResolvedValueOnce({ success: false });
  const { result } = renderHook(() => usePhoneBinding({} as Navigator, () => {}));
  act(() => result.current.setPhone('0912345678'));
  await act(() => result.current.enterPhone());
  expect(jest.mocked(showNotice).mock.lastCall?.[2]).toBe('Verification Failed');
  expect(result.current.step).toBe(PhoneViewStep.ENTER_PHONE);

  send.mockResolvedValueOnce({ success: true });
  await act(() => result.current.enterPhone());
  expect(result.current.step).toBe(PhoneViewStep.ENTER_CODE);
  expect(send).toHaveBeenLastCalledWith({ phone: '912345678' });
});

it('goes on, too, when it turns out late that the code was right', async () => {
  const service = keyedService(() => ({ success: true }));
  jest
    .spyOn(ApiClient.sharedInstance(), 'otpBindingNumbers')
    .mockImplementation(service.operation as never);
  // A new user has no bound number yet, so the change made later can be seen on it.
  session.user = new User();
  const goOn = jest.fn();
  const { result } = renderHook(() => usePhoneBinding({} as Navigator, goOn));
  act(() => result.current.setCode([...'123456']));
  service.line.push('lost', 'cut');
  await act(() => result.current.enterCode());
  expect(session.user.phoneBinding).toBeFalsy();

  // The fake clock has to be in place before settle, because the timer of the success hint starts
  // as soon as isBound becomes true.
  jest.useFakeTimers();
  await act(() => openWishes.settle());
  expect([session.user.phoneBinding, result.current.isBound]).toEqual([true, true]);
  // 3,000 ms is past the 2,000 ms of the hint, so the screen goes on once and the hint is gone.
  act(() => jest.advanceTimersByTime(3_000));
  expect([goOn.mock.calls.length, result.current.isBound]).toEqual([1, false]);
  jest.useRealTimers();
});
