import { quietly } from '@/core/quietly';
import { session } from '@/core/session/state';
import { openUrl } from '@/platform/links';
import type { Navigator } from '@/platform/navigator/types';
import { catalog } from '@/ui/dialogs/catalog/catalog';

/** Tells of a partner's campaign, once on a device, when the lists are first shown. */
export async function offerCampaign(navigator: Navigator): Promise<void> {
  if (!(await session.user?.shouldShowBrivoCampaign())) return;
  const { cta_link } = session.user?.brivoCampaign ?? {};
  const open = () => quietly(() => cta_link && openUrl(cta_link));
  (await catalog()).brivoCampaign(open, navigator);
}
