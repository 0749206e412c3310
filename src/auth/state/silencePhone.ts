import { Constants } from '@/core/Constants';
import { NativeBridge } from '@/core/NativeBridge';
import { quietly } from '@/core/quietly';
import { forgetAtLogout } from '@/core/session/forget';
import { endNotifications } from '@/platform/notifications';
import { secureStorage } from '@/platform/storage';

/** Ends calls and notifications until a member has signed in. Nobody would be there for the caller. */
export function silencePhone(): void {
  quietly(() => NativeBridge.ringForCalls(false));
  endNotifications();
}

// What others write to this member is not for the next one on this phone.
forgetAtLogout(silencePhone);

/** For a start without a token. Before its first unlocking a phone can't read the token, and has to ring on. */
export const silenceIfSignedOut = () =>
  quietly(async () => {
    if (!(await secureStorage.get(Constants.TOKEN_KEY))) silencePhone();
  });
