import type { ScreenProps } from '@/platform/navigator/types';

export default function PurchaseIntroView(_: ScreenProps<'views.PurchaseIntroView'>) {
  return null;
}
