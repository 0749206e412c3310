/*
 * Stacks the campaign banners and an entry that leads to the followed hosts on air. Both parts
 * read shared stores, radioCampaignBanner and followedOnAir, and redraw from them, while the
 * navigator and the tracking come from the surrounding list. The entry also refreshes its store
 * when it mounts.
 */
import { useEffect } from 'react';
import { StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { CampaignFloat } from '@/events/CampaignFloat';
import { Strings } from '@/i18n/Strings';
import { Icon } from '@/ui/Icon';
import { Row } from '@/ui/Row';
import { textStyles } from '@/ui/textStyles';
import { followedOnAir, radioCampaignBanner } from '../state/liveCompanions';
import { Banners, withConfigured } from './Banners';
import { useListed } from './Listed';

/** Above all live rooms: the campaigns, and followed hosts on air. */
export function LiveCampaigns() {
  const { navigator, buttonClickEvent } = useListed();
  // Campaigns marked gift_panel_only are dropped before the rest go to withConfigured.
  const campaigns = radioCampaignBanner.use().filter(({ gift_panel_only }) => !gift_panel_only);
  return (
    <>
      <CampaignFloat navigator={navigator} buttonClickEvent={buttonClickEvent}>
        <Banners place="live" banners={withConfigured('live', campaigns)} />
      </CampaignFloat>
      <FollowingStreamerOnAirEntry />
    </>
  );
}

function FollowingStreamerOnAirEntry() {
  const { navigator } = useListed();
  const { rows } = followedOnAir.use();
  // Whenever the tab opens; at first they come with the list.
  useEffect(() => {
    // A load already under way is left to finish, so mounting during it sends no second request.
    // The empty dependency list makes this run once per mount, not after each change of the rows.
    if (followedOnAir.get().status !== 'loading') void followedOnAir.refetch();
  }, []);
  // Stands after the hooks, since an earlier return would change their order between renders.
  if (rows.length === 0) return null;
  const open = () =>
    navigator.push({
      screen: 'views.FollowingStreamerOnAirView',
      title: Strings.liveTabView_following,
    });
  return (
    <Row onPress={open} style={styles.entry}>
      <Icon name="icon_tab_live" size={20} color={linkBlue} />
      <Text numberOfLines={2} style={[textStyles.strong, styles.text]}>
        {Strings.formatString(Strings.liveTabView_streamerOnLive, rows.length)}
      </Text>
      <Icon name="icon_next" size={18} color={linkBlue} />
    </Row>
  );
}

const { linkBlue } = getTheme();
const styles = StyleSheet.create({
  entry: { minHeight: 48 },
  text: { flex: 1, color: linkBlue },
});
