import type { ScreenProps } from '@/platform/navigator/types';

export default function PurchaseIntroViewV2(_: ScreenProps<'views.PurchaseIntroViewV2'>) {
  return null;
}
