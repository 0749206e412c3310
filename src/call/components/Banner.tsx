import { useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { getCallingBannerURL } from '@/core/config/paidChat';
import { session } from '@/core/session/state';
import { canRequestAdsFromUMPConsent } from '@/core/session/stored';
import { settings } from '@/core/settings';
import { CallingViewBtn } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import { BannerAd } from '@/platform/bannerAd';
import { BANNER } from '@/platform/bannerAd/types';
import { isIOS } from '@/platform/os';
import { Tappable } from '@/ui/Tappable';

const AD_UNIT = isIOS ? settings.AD_UNIT_CALLING_IOS : settings.AD_UNIT_CALLING_ANDROID;

interface BannerProps {
  /** Invites to the service's page elsewhere. */
  openLineVIP?: () => void;
  mayShowAd: boolean;
  buttonClickEvent: (name: string) => void;
}

/** What the service has to say above the call. */
export function Banner({ openLineVIP, mayShowAd, buttonClickEvent }: BannerProps) {
  const [hasConsent, setConsent] = useState(false);
  useEffect(() => {
    void canRequestAdsFromUMPConsent().then((answer) => setConsent(answer === true));
  }, []);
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
  return (
    mayShowAd &&
    hasConsent &&
    session.user?.shouldShowAd() && (
      <View style={styles.place}>
        <BannerAd unitId={AD_UNIT} />
      </View>
    )
  );
}

const styles = StyleSheet.create({ place: { alignSelf: 'center' } });
