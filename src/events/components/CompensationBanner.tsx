import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { ImageAssets } from '@/ui/images';
import { Teaser } from '@/ui/Teaser';
import { openCompensation } from '../state/openCompensation';

/** Leads members to the cans that they are owed. */
export function CompensationBanner({ navigator }: { navigator: Navigator }) {
  const { enabled, link } = useUser()?.androidCompensation ?? {};
  if (!enabled || !link) return null;
  return (
    <Teaser
      picture={ImageAssets.img_float_compensation}
      title={Strings.partyView_googlePlayReimburseTitle}
      text={Strings.partyView_googlePlayReimburseDesc}
      onPress={() => openCompensation(link, navigator)}
    />
  );
}
