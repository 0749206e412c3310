import { ApiClient } from '@/api/ApiClient';
import { isKOLanguage, isZHLanguage } from '@/core/session/languages';
import { useEvent } from '@/core/useEvent';
import { useReply } from '@/core/useReply';
import { os } from '@/platform/os';
import { ImageAssets } from '@/ui/images';

/** The picture of the bundle offer that grows with every purchase, while something is left to buy. */
export function useBundlePicture() {
  const { value, load } = useReply(() => ApiClient.sharedInstance().getStairBundleInfo());
  useEvent('PurchaseDelivered', load);
  if (!value?.products?.[os]?.length) return undefined;
  const { stair_campaign_icon_tw, stair_campaign_icon_kr, stair_campaign_icon_en } = ImageAssets;
  if (isZHLanguage()) return stair_campaign_icon_tw;
  return isKOLanguage() ? stair_campaign_icon_kr : stair_campaign_icon_en;
}
