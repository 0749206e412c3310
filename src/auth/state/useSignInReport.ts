import { useEffect } from 'react';
import { RegisterBtn } from '@/core/tracking/ButtonNames';
import type { SignInKind } from './SignInKind';

/** Reports with which provider a newcomer has got as far as to their profile. */
export function useSignInReport(
  loginFrom: SignInKind | undefined,
  buttonClickEvent: (name: string) => void,
): void {
  useEffect(() => {
    if (loginFrom && loginFrom !== 'Signup')
      buttonClickEvent(RegisterBtn[`completed_${loginFrom}`]);
  }, [loginFrom, buttonClickEvent]);
}
