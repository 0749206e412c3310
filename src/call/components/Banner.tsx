/*
 * Fills the place above a call with one of two things: the banner that leads to LINE, or an ad.
 * The handler decides: where `openLineVIP` is given, the banner wins and `mayShowAd` has no say.
 */
import { Image, StyleSheet } from 'react-native';
import { getCallingBannerURL } from '@/core/config/paidChat';
import { settings } from '@/core/settings';
import { CallingViewBtn } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import { BANNER } from '@/platform/bannerAd/types';
import { isIOS } from '@/platform/os';
import { AdBanner } from '@/ui/AdBanner';
import { Tappable } from '@/ui/Tappable';

const AD_UNIT = isIOS ? settings.AD_UNIT_CALLING_IOS : settings.AD_UNIT_CALLING_ANDROID;

interface BannerProps {
  /** Opens the service's page on LINE. */
  openLineVIP?: () => void;
  mayShowAd: boolean;
  buttonClickEvent: (name: string) => void;
}

/** The service's banner or an ad above the call. */
export function Banner({ openLineVIP, mayShowAd, buttonClickEvent }: BannerProps) {
  // Reports the press before leaving for the page. This is attached only where `openLineVIP`
  // exists.
  function press() {
    buttonClickEvent(CallingViewBtn.PressLineBanner);
    openLineVIP?.();
  }
  if (openLineVIP)
    return (
      <Tappable aria-label={Strings.callingView_lineAtHint} onPress={press} style={styles.place}>
        <Image source={{ uri: getCallingBannerURL() }} style={BANNER} />
      </Tappable>
    );
  // Without permission this yields false, for which React draws nothing.
  return mayShowAd && <AdBanner unitId={AD_UNIT} />;
}

const styles = StyleSheet.create({ place: { alignSelf: 'center' } });
