/*
 * Leads a member who wants a school match to the dialog that fits the state of their school
 * address. The service's answer is asked for first, then the record on the phone; if neither
 * settles it, a hint leads through the address prompt and a confirmation to `verify`. That
 * function stores the record which `isMailOnItsWay` reads at the next entry. The petition for a
 * missing school is a separate path that ends in a tracking event.
 */
import { ApiClient } from '@/api/ApiClient';
import { Constants } from '@/core/Constants';
import { changeUser } from '@/core/session/member';
import { session } from '@/core/session/state';
import { getTimePeriodFromNow } from '@/core/time/periods';
import { serviceNow } from '@/core/time/serviceClock';
import { DAY_S } from '@/core/time/units';
import { EventTracker } from '@/core/tracking/EventTracker';
import { Campus } from '@/core/tracking/TrackingEvents';
import { isEmailAddress } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { alert } from '@/platform/alerts';
import type { Navigator } from '@/platform/navigator/types';
import { storage } from '@/platform/storage';
import { Alerts } from '../dialogs/Alerts';
import { catalog } from '../dialogs/catalog/catalog';

/** The longest valid mail address. */
const LONGEST_EMAIL = 254;

/** A verification mail that is not opened yet. */
interface Verifying {
  user_id?: number | string;
  created_at?: string;
}

/** Asks for the name of a missing school. */
export function petitionForSchool(navigator: Navigator) {
  // An empty name gets an alert and is not tracked. The name travels in the tracking event, and
  // the thanks follow without waiting for an answer.
  const send = (school: string) => {
    if (!school)
      return alert(
        Strings.browserView_campusInputFailure,
        Strings.browserView_campusInputFailureDesc,
      );
    EventTracker.trackEvent(Campus.Petition, { school_name: school });
    alert(Strings.browserView_campusInputSuccessTitle, Strings.browserView_campusInputSuccessDesc);
  };
  Alerts.prompt(Strings.browserView_campusInputTitle, '', Strings.send, send, navigator);
}

/** School matches require a verified school address. */
export async function enterSchoolMatch(school: string, navigator: Navigator): Promise<void> {
  // This covers the request and the loading of the catalog. The hint's button runs later, outside
  // of it, so `verify` handles its own failures.
  try {
    const { verified } = await ApiClient.sharedInstance().checkSchoolEmailVerify();
    const DialogCatalog = await catalog();
    // A verified address goes before the stored record, so a record left over from the
    // verification doesn't matter.
    if (verified) return void DialogCatalog.schoolEmailVerified(navigator);
    if (await isMailOnItsWay())
      return void DialogCatalog.schoolEmailVerifing(
        session.user?.schoolMatchConfig?.school_email ?? '',
        navigator,
      );
    DialogCatalog.verifySchoolMatchHint(
      {
        text: Strings.verifySchoolMatchHintDialog_cta,
        onPress: () => askForSchoolEmail(school, navigator),
      },
      navigator,
    );
  } catch (error) {
    Alerts.failure(error);
  }
}

/** Without a readable record the member is asked for the address again. */
async function isMailOnItsWay() {
  try {
    const stored = await storage.get(Constants.SCHOOL_EMAIL_VERIFYING);
    // A missing record becomes an object without fields, while an empty or damaged text makes the
    // parser throw and ends in the catch below.
    const { user_id, created_at }: Verifying = JSON.parse(stored ?? '{}');
    // The record must belong to the current member, with an id of the same type, as another member
    // may have used this phone. An age of one hour passes; exactly one day does not.
    return user_id === session.user?.id && getTimePeriodFromNow(created_at) < DAY_S;
  } catch {
    return false;
  }
}

function askForSchoolEmail(school: string, navigator: Navigator) {
  // A wrong address ends here with an alert. A valid one is shown once more, and only the Send
  // button of that alert requests the mail.
  const confirm = (email: string) => {
    if (!isEmailAddress(email))
      return alert(Strings.browserView_campusInputFailure, Strings.browserView_schoolFailureDesc);
    alert(
      Strings.browserView_schoolEmailConfirmTitle,
      `${Strings.browserView_schoolEmailConfirmMessage}\n\n${email}`,
      [
        { text: Strings.cancel, style: 'cancel' },
        { text: Strings.send, onPress: () => void verify(school, email, navigator) },
      ],
    );
  };
  const header = Strings.browserView_schoolEmailInput;
  // The prompt's default limit of 20 characters would cut off many addresses.
  Alerts.prompt(header, '', Strings.send, confirm, navigator, LONGEST_EMAIL);
}

async function verify(school_name: string, school_email: string, navigator: Navigator) {
  try {
    // This must succeed before anything is changed: after a failure neither the session nor the
    // record claims that a mail was sent.
    await ApiClient.sharedInstance().verifySchoolEmail({ school_name, school_email });
  } catch (error) {
    return Alerts.failure(error);
  }
  const { user } = session;
  // The old configuration is spread first, so that its other fields survive the new address.
  changeUser({ schoolMatchConfig: { ...user?.schoolMatchConfig, school_email } });
  (await catalog()).schoolEmailVerifing(school_email, navigator);
  const verifying: Verifying = {
    user_id: user?.id,
    created_at: new Date(serviceNow()).toISOString(),
  };
  // If this fails, the member is only asked for the address again.
  await storage.set(Constants.SCHOOL_EMAIL_VERIFYING, JSON.stringify(verifying)).catch(() => {});
}
