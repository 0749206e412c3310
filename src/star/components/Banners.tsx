/*
 * Draws the banners it is given and, in `withConfigured`, joins configured banners with campaigns.
 * The two are independent: a caller who wants both kinds joins them first and passes the result.
 */
import { StyleSheet, View } from 'react-native';
import { type ActionBanner as Banner, getBannersAt } from '@/core/config/banners';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { ActionBanner } from '@/ui/banners/ActionBanner';
import { useListed } from './Listed';

interface BannersProps {
  place: 'live' | 'angel' | 'liveBelt';
  banners?: readonly Banner[];
}

/** Banners with actions, between the members. */
export function Banners({ place, banners = [] }: BannersProps) {
  const { navigator, bannerEvent, tell } = useListed();
  const onFollowed = () => tell(Strings.swiperBanner_followSuccess, 'icon_check');
  // This stands after the hook, which has to run on each render. Without it, an empty view would
  // still add its margin.
  if (banners.length === 0) return null;
  return (
    <View style={styles.banners}>
      <ActionBanner
        banners={banners}
        place={place}
        navigator={navigator}
        bannerEvent={bannerEvent}
        onFollowed={onFollowed}
      />
    </View>
  );
}

/** Adds the configured banners for the place, before or after the others as they require. */
export function withConfigured(place: string, campaigns: readonly Banner[]): readonly Banner[] {
  const configured = getBannersAt(place);
  // The first configured banner decides for all. If there is none, the campaigns remain alone.
  return configured[0]?.show_first ? [...configured, ...campaigns] : [...campaigns, ...configured];
}

const styles = StyleSheet.create({ banners: { marginBottom: getTheme().space.m } });
