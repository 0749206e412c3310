import type { ScreenProps } from '@/platform/navigator/types';
import { ImageAssets } from '../images';
import { GradientNotice } from './GradientNotice';

/** A broadcast to everybody who is online. It stays when it is pressed, and goes by itself. */
export default function InAppNotification({
  payload,
  clickAction,
}: ScreenProps<'views.InAppNotification'>) {
  return (
    <GradientNotice
      picture={ImageAssets.float_banner_red_envelope}
      title={payload?.message}
      onPress={clickAction}
    />
  );
}
