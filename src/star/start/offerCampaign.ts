/*
 * Asks the user model whether the campaign is due and, if so, opens its dialog. The result is true
 * once the dialog is called, whatever the member then does with it.
 */
import type { Occasion } from '@/core/mainScreen/Occasion';
import { quietly } from '@/core/quietly';
import { session } from '@/core/session/state';
import { openUrl } from '@/platform/links';
import { catalog } from '@/ui/dialogs/catalog/catalog';

/** Shows a partner's campaign, once per device. */
export const offerCampaign: Occasion = async ({ navigator }) => {
  if (!(await session.user?.shouldShowBrivoCampaign())) return false;
  const { cta_link } = session.user?.brivoCampaign ?? {};
  // Without a link the button opens nothing.
  const open = () => quietly(() => cta_link && openUrl(cta_link));
  (await catalog()).brivoCampaign(open, navigator);
  return true;
};
