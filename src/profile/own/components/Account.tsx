/*
 * Draws the account group of the member's own page. `accountRows` decides from the country, the
 * language and the member's switches which rows appear, and `accountLooks` supplies the props of
 * each by the same key.
 */
import { useEffect, useState } from 'react';
import { CodePushUpdater } from '@/core/CodePushUpdater';
import { quietly } from '@/core/quietly';
import { session } from '@/core/session/state';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { appVersion } from '@/platform/device';
import { languageTag } from '@/platform/lang';
import { Group } from '@/ui/Group';
import { ListRow } from '@/ui/ListRow';
import { accountLooks } from '../state/accountLooks';
import { accountRows } from '../state/accountRows';
import { useOwnPage } from '../state/OwnPage';

/** The version, with the number of the script if known: "5.2.0.v31". */
function useVersion(): string {
  const [scripts, setScripts] = useState('');
  // Runs once per mount. Until the number arrives, or if it can't be read, the plain version is
  // shown.
  useEffect(
    () => quietly(async () => setScripts(`.v${await CodePushUpdater.getCurrentVersion()}`)),
    [],
  );
  return appVersion() + scripts;
}

/** The member's account, and the terms and purchases. */
export function Account() {
  const page = useOwnPage();
  const me = useUser();
  const looks = accountLooks(page, me, useVersion());
  // The switches are undefined while there is no user or no such setting, so `accountRows` has to
  // cope with that as well as with false.
  const rows = accountRows({
    country: session.countryCode,
    language: languageTag(),
    isInReview: session.isValidVersionInReview,
    hasRealPersonCheck: me?.authenticationPictureConfig?.enabled,
    hasCoupons: me?.premiumChatConfig?.enabled,
    hasCodes: me?.enableRedeemCoupon,
  });
  return (
    <Group title={Strings.account} hint={Strings.account_restorePurchaseHint}>
      {rows.map((row) => (
        <ListRow key={row} {...looks[row]} />
      ))}
    </Group>
  );
}
