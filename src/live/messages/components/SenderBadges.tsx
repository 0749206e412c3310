/*
 * Draws up to four badges in a fixed order: G-level, VIP level, official mark and clan. They stand
 * in a Text of their own, so that LineText can set them on the same line as the name. The clan
 * badge alone can be pressed and leads to the clan's page.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { isLiveOfficial } from '@/core/config/liveRooms';
import { getTheme } from '@/core/Theme';
import { Pressable } from '@/platform/pressable';
import type { Speaker } from '@/realtime/Speaker';
import { ClanBadgeImage } from '@/ui/badges/ClanBadgeImage';
import { VipLevelBadge } from '@/ui/badges/VipLevelBadge';
import { ViewFrom } from '@/ui/badges/vipBadge';
import { ImageAssets } from '@/ui/images';
import { useRoom } from '../../room/useRoom';
import { liveFont } from './LiveFont';
import { LiveGLevelBadge } from './LiveGLevelBadge';

/** The badges before a sender's name. */
export function SenderBadges({ sender }: { sender: Speaker }) {
  const { navigator } = useRoom();
  // A missing level counts as 0, which means no badge. hideBadge affects the VIP badge and leaves
  // the others.
  const { id, gLevel = 0, vipBadgeLevel = 0, hideBadge, official, groupId, groupBadge } = sender;
  const { clanBadgeImage, clanBadgeText } = liveFont();
  const isOfficial = official || isLiveOfficial(id);
  // Needs both the text and the picture; with one of them missing, no clan badge is drawn.
  const isInClan = !!groupBadge?.text && !!groupBadge.url;
  // Returning early also avoids the space that otherwise follows the badges, so a plain name
  // starts right at the edge.
  if (gLevel <= 0 && vipBadgeLevel <= 0 && !isOfficial && !isInClan) return null;
  // The button is disabled without a groupId, so Number doesn't get an undefined value here.
  const openClan = () =>
    navigator.push({ screen: 'views.ClanDetailView', passProps: { clanId: Number(groupId) } });
  return (
    <Text>
      <View style={styles.badges}>
        {gLevel > 0 && <LiveGLevelBadge gLevel={gLevel} />}
        {vipBadgeLevel > 0 && !hideBadge && (
          <VipLevelBadge vipBadgeLevel={vipBadgeLevel} viewFrom={ViewFrom.Live} />
        )}
        {isOfficial && (
          <Image aria-hidden source={ImageAssets.avatar_admin} style={styles.official} />
        )}
        {isInClan && (
          <Pressable
            role="button"
            aria-label={groupBadge.text}
            disabled={!groupId}
            onPress={openClan}
            hitSlop={12}
          >
            <ClanBadgeImage {...groupBadge} style={clanBadgeImage} styleText={clanBadgeText} />
          </Pressable>
        )}
      </View>{' '}
    </Text>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  badges: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    // Browsers align to the middle of small letters.
    ...({ verticalAlign: 'middle', position: 'relative', top: -2 } as object),
  },
  official: { width: 16, height: 16 },
});
