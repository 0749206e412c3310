import { act, renderHook } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import type { Navigator } from '@/platform/navigator/types';
import { showNotice } from '@/ui/dialogs/showNotice';
import { PhoneViewStep, usePhoneBinding } from './usePhoneBinding';

jest.mock('@/ui/dialogs/showNotice');
jest.mock('@/i18n/Strings', () => ({ Strings: { verifyFailed: 'Verification Failed' } }));

it('goes on when the service has done what was asked, and says when it has not', async () => {
  const client = ApiClient.sharedInstance();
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
