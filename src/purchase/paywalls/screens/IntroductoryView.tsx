import type { ScreenProps } from '@/platform/navigator/types';

export default function IntroductoryView(_: ScreenProps<'views.IntroductoryView'>) {
  return null;
}
