/*
 * Leads the member from choosing a school to the mail that verifies it. `choose` opens the list,
 * the list hands the school to `askForAddress`, and the typed address goes to `prove`, which
 * checks it and asks the service for the mail. A member who already has a school starts at
 * `verify`.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import { isSchoolAddress, type School } from '@/auth/school/schoolEmail';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { Alerts } from '@/ui/dialogs/Alerts';

const LONGEST_ADDRESS = 254;
const LINK_MS = 1000;

/** The member's school, which a mail to their address there verifies. */
export function useSchool(navigator: Navigator, opensByItself: boolean) {
  // Only the first entry counts. Without one both fields are '', and the empty domain is what
  // marks the school as not set.
  const [school, setSchool] = useState(() => {
    const { school_name = '', school_domain = '' } = session.user?.schoolInfo?.[0] ?? {};
    return { school_name, school_domain };
  });
  const [isSent, setSent] = useState(false);

  async function prove({ school_name, school_domain }: School, school_email: string) {
    // Checked before any state changes, so a refused address leaves the school unset and the list
    // still available.
    if (!isSchoolAddress(school_email, school_domain))
      return Alerts.alert(Strings.school_verify_fail, Strings.schoolAddressRefused);
    setSchool({ school_name, school_domain });
    // Shown as sent before the service has answered, and taken back if the request fails. The
    // school stays set then, so `verify` can repeat the request for it.
    setSent(true);
    try {
      const client = ApiClient.sharedInstance();
      const { token } = client.authData;
      await client.toggleSchoolInfo({ token, school_domain, school_email });
      Alerts.alert(Strings.schoolMailSent, Strings.schoolMailSentDesc);
    } catch {
      setSent(false);
      Alerts.alert(Strings.school_verify_fail_system, Strings.schoolMailNotSent);
    }
  }

  const askForAddress = (chosen: School) =>
    Alerts.prompt(
      Strings.userInfo_verifySchoolEmailDialog,
      Strings.userInfo_verifySchoolEmailHintDialog,
      Strings.send,
      (email) => void prove(chosen, email),
      navigator,
      LONGEST_ADDRESS,
    );

  const choose = () =>
    navigator.push({
      screen: 'views.SchoolListView',
      title: Strings.userInfo_selectSchool,
      passProps: { setSchool: askForAddress },
    });

  // Looks at the school when the timer fires, not when it was started.
  const open = useEffectEvent(() => {
    if (!school.school_domain) choose();
  });
  useEffect(() => {
    if (!opensByItself) return;
    const timer = setTimeout(() => open(), LINK_MS);
    // Leaving within the second cancels the timer, so the list doesn't open over another screen.
    return () => clearTimeout(timer);
  }, [opensByItself]);

  return {
    name: school.school_name,
    isSent,
    /** Absent once a school is set. */
    choose: school.school_domain ? undefined : choose,
    verify: () => askForAddress(school),
  };
}
