import { sendOnce } from '@/core/sendOnce';
import { changeUser } from '@/core/session/member';
import { Strings } from '@/i18n/Strings';
import { ApiClient } from './ApiClient';
import { ServerError } from './ServerError';

/** Sends the token of a phone verification to the service, which stores the number. */
export async function confirmPhone(id_token: string): Promise<void> {
  const { verifyFirebasePhone } = ApiClient.sharedInstance();
  const arrive = () =>
    changeUser({ forumPhoneVerified: true, phoneVerified: true, smsPhoneVerified: true });
  const { success } = await sendOnce(verifyFirebasePhone, [{ id_token }], { arrive });
  if (!success) throw new ServerError({ message: Strings.verifyFailed });
  arrive();
}
