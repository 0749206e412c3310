/*
 * Shows a gradient notice with the spotlight picture and two lines of text from the app's strings;
 * it holds no state, and a press calls the `dismiss` that came as a prop.
 */
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { ImageAssets } from '@/ui/images';
import { GradientNotice } from '../components/GradientNotice';

/** The member's profile no longer stands in the spotlight. */
export default function SpotlightTopSnackBar({
  dismiss,
}: ScreenProps<'views.SpotlightTopSnackBar'>) {
  return (
    <GradientNotice
      picture={ImageAssets.icon_fill_spotlight}
      title={Strings.spotlight_notification_title}
      subtitle={Strings.spotlight_notification_subtitle}
      onPress={dismiss}
    />
  );
}
