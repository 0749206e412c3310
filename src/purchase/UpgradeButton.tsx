/*
 * Draws a diamond button that opens the introduction of the 'premium' plan, and draws nothing for
 * members who already have a membership. An enabled introductory offer adds a countdown below the
 * diamond. Both facts come from the signed-in user, so the button follows changes to that user.
 */
import { Image, StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';
import { PurchaseIntroBtn, PurchaseIntroFeature } from '@/core/tracking/ButtonNames';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { ImageAssets } from '@/ui/images';
import { Spoken } from '@/ui/Spoken';
import { Tappable } from '@/ui/Tappable';
import { IntroductoryOfferCountdown } from './components/IntroductoryOfferCountdown';
import { PurchaseController } from './PurchaseController';

/**
 * Goes along with the request to open the paywall and names the button and feature that led there.
 */
const introBtnEvent = {
  btnName: PurchaseIntroBtn.TopbarDiamondBuy,
  btnFeature: PurchaseIntroFeature.GeneralUpgrade,
};

/** Offers the membership to members without it, with the time left of its first discount. */
export function UpgradeButton({ navigator }: { navigator: Navigator }) {
  // The empty object allows for a missing user, who then sees the button without a countdown.
  const { membership, iapIntroductoryConfigV3: offer } = useUser() ?? {};
  if (membership?.is_premium) return null;
  // The plan is named outright; left out, the controller would choose it by the member's present
  // membership.
  const open = () => new PurchaseController(navigator).showIntro('premium', { introBtnEvent });
  return (
    <Tappable onPress={open} style={styles.button}>
      <Spoken>{Strings.helloUpgrade}</Spoken>
      <Image source={ImageAssets.icon_graphic_diamond} style={styles.diamond} />
      {offer?.enabled && <IntroductoryOfferCountdown offer={offer} />}
    </Tappable>
  );
}

const { space, touch } = getTheme();
/**
 * The diamond is 24 wide, but the button is at least `touch` in both directions, so the area to
 * tap is larger than the picture.
 */
const styles = StyleSheet.create({
  button: {
    minWidth: touch,
    minHeight: touch,
    alignItems: 'center',
    justifyContent: 'center',
    // Bars are narrow, and the next button has padding of its own.
    marginEnd: -space.xs,
  },
  diamond: { width: 24, height: 24 },
});
