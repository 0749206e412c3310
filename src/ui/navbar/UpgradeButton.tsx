/*
 * Draws a diamond in the bar that asks for the premium paywall over the event bus. The navigator
 * and the tracking names travel inside the event.
 */
import { Image } from 'react-native';
import { EventBus } from '@/core/EventBus';
import { PurchaseIntroBtn, PurchaseIntroFeature } from '@/core/tracking/ButtonNames';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { ImageAssets } from '../images';
import { BarButton } from './BarButton';

const introBtnEvent = {
  btnName: PurchaseIntroBtn.TopbarDiamondBuy,
  btnFeature: PurchaseIntroFeature.GeneralUpgrade,
};

/** Leads members without the membership to it. */
export function UpgradeButton({ navigator }: { navigator: Navigator }) {
  // Without a user or a membership the chain gives undefined, so the button shows until a premium
  // membership is known.
  if (useUser()?.membership?.is_premium) return null;
  const open = () =>
    EventBus.emit('OpenPremiumPaywall', { navigator, kind: 'premium', introBtnEvent });
  return (
    <BarButton label={Strings.helloUpgrade} onPress={open}>
      <Image source={ImageAssets.icon_graphic_diamond} style={{ width: 24, height: 24 }} />
    </BarButton>
  );
}
