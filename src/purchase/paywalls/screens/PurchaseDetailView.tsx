import type { ScreenProps } from '@/platform/navigator/types';

export default function PurchaseDetailView(_: ScreenProps<'views.PurchaseDetailView'>) {
  return null;
}
