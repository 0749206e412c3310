/*
 * Chooses what stands above a list from its content type, which the parts read through useListed,
 * so ListHead takes no props and must be drawn inside a ListProvider. Announcement and Contents
 * decide independently, and either may draw nothing. A mission empties Contents but has no effect
 * on Announcement.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getRadioCategoryBanner } from '@/core/config/categories';
import { getLiveTabMarquee, getLiveTabMarqueeAction } from '@/core/config/marquees';
import {
  getAngelCampaignBanners,
  getPremiumTabMarqueeAction,
  getPremiumTabMarqueeText,
  shouldShowAngelCampaignBanner,
  shouldShowPremiumTabMarquee,
} from '@/core/config/paidChat';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { type ContentType, kindOf, mainLiveList, serverTabOf } from '../state/contentTypes';
import { Banners } from './Banners';
import { BroadcastBanner } from './BroadcastBanner';
import { useListed } from './Listed';
import { LiveCampaigns } from './LiveCampaigns';
import { PublicSwitch } from './PublicSwitch';
import { StarOffer, useSale } from './StarOffer';

/** The part above a list, which is mostly empty. */
export const ListHead = () => (
  <View style={styles.head}>
    <Announcement />
    <Contents />
  </View>
);

/**
 * Decides both the announcement and the host campaigns, so a content type added here gets the two
 * together.
 */
const isFirstOfHosts = (contentType: ContentType) =>
  contentType === 'premium' || contentType === 'premium_0';

/** The service's announcement above the first list of hosts, and of live rooms. */
function Announcement() {
  const { contentType, navigator } = useListed();
  const isHosts = isFirstOfHosts(contentType);
  if (!isHosts && contentType !== mainLiveList()) return null;
  // For hosts, a false from the check lands in text, and the return below then draws nothing.
  const text = isHosts
    ? shouldShowPremiumTabMarquee() && getPremiumTabMarqueeText()
    : getLiveTabMarquee();
  const action = isHosts ? getPremiumTabMarqueeAction() : getLiveTabMarqueeAction();
  return text && <BroadcastBanner publish={text} action={action} navigator={navigator} />;
}

function Contents(): ReactNode {
  const isHost = useUser()?.isAngel;
  const { contentType, isMission } = useListed();
  if (isMission) return null;
  // Comes before the test for rooms, which would otherwise give a main list of that kind the
  // banners of its category.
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
  if (!isFirstOfHosts(contentType)) return null;
  // On premium_0 the switch is for hosts, while on starAll it is for everyone but hosts.
  return (
    <>
      {isHost && contentType === 'premium_0' && <PublicSwitch />}
      <HostCampaign />
    </>
  );
}

/** A sale, otherwise the hosts' campaigns. */
function HostCampaign() {
  const sale = useSale();
  const banners = shouldShowAngelCampaignBanner() ? getAngelCampaignBanners() : [];
  // The banners appear when the sale is null or undefined. The hook itself runs either way, as
  // hooks must not be called conditionally.
  return sale ?? <Banners place="angel" banners={banners} />;
}

const styles = StyleSheet.create({ head: { paddingTop: getTheme().space.s } });
