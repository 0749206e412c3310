/*
 * Enrolls a member by a code, in two stages. `joinProm` asks the service whether the email address
 * is verified, keeps the answer in the session, and either opens the verification dialog or
 * prompts for the code. The prompt hands the code to `enroll`, which sends it and then marks the
 * member as enrolled or tells what went wrong.
 */
import { ApiClient } from '@/api/ApiClient';
import { isRefusal } from '@/api/ServerError';
import { sendOnce } from '@/core/sendOnce';
import { changeUser } from '@/core/session/member';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { Alerts } from '@/ui/dialogs/Alerts';
import { catalog } from '@/ui/dialogs/catalog/catalog';

const client = ApiClient.sharedInstance();

async function enroll(code: string): Promise<void> {
  // Used both by `sendOnce` and by the normal path below; setting the same value twice changes
  // nothing.
  const arrive = () => changeUser({ promEnroll: true });
  try {
    await sendOnce(client.sendEnrollRequest, [{ enroll_token: code }], { arrive });
  } catch (error) {
    // Only the service knows whether the code is wrong.
    if (isRefusal(error))
      Alerts.alert(Strings.promView_inputErrorTitle, Strings.promView_inputErrorDesc, Strings.ok);
    else Alerts.failure(error);
    // Without this return a failed request would go on to mark the member as enrolled and announce
    // success.
    return;
  }
  arrive();
  Alerts.alert(Strings.promView_inputSuccessTitle, Strings.promView_inputSuccessDesc, Strings.ok);
}

/** Asks members whose email address is known to be theirs for the code. */
export async function joinProm(navigator: Navigator): Promise<void> {
  const { verified } = await client.checkEmailVerify();
  changeUser({ emailVerified: verified });
  if (!verified) {
    (await catalog()).emailVerify(session.user?.email ?? '', navigator);
    return;
  }
  Alerts.prompt(
    Strings.promView_inputTitle,
    Strings.promView_inputDesc,
    Strings.send,
    (code) => void enroll(code),
    navigator,
  );
}
