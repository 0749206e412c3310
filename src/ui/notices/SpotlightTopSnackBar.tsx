/*
 * Fills `GradientNotice` with a fixed picture and texts, and passes `dismiss` as the press, so
 * that a touch asks for it to close. It reads neither `payload` nor `clickAction`.
 */
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { ImageAssets } from '../images';
import { GradientNotice } from './GradientNotice';

/** The member's spotlight has ended. */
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
