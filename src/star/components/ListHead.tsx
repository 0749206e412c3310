import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getRadioCategoryBanner } from '@/core/config/categories';
import { getAngelCampaignBanners, shouldShowAngelCampaignBanner } from '@/core/config/paidChat';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { kindOf, mainLiveList, serverTabOf } from '../state/contentTypes';
import { Banners } from './Banners';
import { useListed } from './Listed';
import { LiveCampaigns } from './LiveCampaigns';
import { PublicSwitch } from './PublicSwitch';
import { StarOffer, useSale } from './StarOffer';

/** What stands above a list. Most have nothing there. */
export const ListHead = () => (
  <View style={styles.head}>
    <Contents />
  </View>
);

function Contents(): ReactNode {
  const isHost = useUser()?.isAngel;
  const { contentType, isMission } = useListed();
  if (isMission) return null;
  if (contentType === mainLiveList()) return <LiveCampaigns />;
  if (kindOf(contentType) === 'rooms') {
    const { category = '' } = serverTabOf(contentType) ?? {};
    return <Banners place="live" banners={getRadioCategoryBanner(category)} />;
  }
  if (contentType === 'starAll')
    return (
      <>
        <StarOffer />
        {!isHost && <PublicSwitch />}
      </>
    );
  if (contentType !== 'premium' && contentType !== 'premium_0') return null;
  return (
    <>
      {isHost && contentType === 'premium_0' && <PublicSwitch />}
      <HostCampaign />
    </>
  );
}

/** A sale, else what is going on among the hosts. */
function HostCampaign() {
  const sale = useSale();
  const banners = shouldShowAngelCampaignBanner() ? getAngelCampaignBanners() : [];
  return sale ?? <Banners place="angel" banners={banners} />;
}

const styles = StyleSheet.create({ head: { paddingTop: getTheme().space.s } });
