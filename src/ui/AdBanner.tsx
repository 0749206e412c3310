import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { session } from '@/core/session/state';
import { canRequestAdsFromUMPConsent } from '@/core/session/stored';
import { BannerAd } from '@/platform/bannerAd';

/** An ad, for members who see ads and have agreed to them. Takes no room otherwise. */
export function AdBanner({ unitId }: { unitId: string }) {
  const [hasConsent, setConsent] = useState(false);
  useEffect(() => {
    void canRequestAdsFromUMPConsent().then((answer) => setConsent(answer === true));
  }, []);
  if (!hasConsent || !session.user?.shouldShowAd()) return null;
  return (
    <View style={{ alignSelf: 'center' }}>
      <BannerAd unitId={unitId} />
    </View>
  );
}
