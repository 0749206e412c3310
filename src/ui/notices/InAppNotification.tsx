import type { ScreenProps } from '@/platform/navigator/types';
import { ImageAssets } from '../images';
import { GradientNotice } from './GradientNotice';

/** A broadcast to everybody who is online. It closes by itself, not when it is pressed. */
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
