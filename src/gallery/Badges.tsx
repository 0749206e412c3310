import { ScrollView, StyleSheet, View } from 'react-native';
import { session } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { HonorBadgePanel } from '@/decorations/HonorBadgePanel';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { ClanBadgeImage } from '@/ui/badges/ClanBadgeImage';
import { ClanLevelBadgeImage } from '@/ui/badges/ClanLevelBadgeImage';
import { CouponBadge } from '@/ui/badges/CouponBadge';
import { GLevelBadge } from '@/ui/badges/GLevelBadge';
import { LevelBadgeImage } from '@/ui/badges/LevelBadgeImage';
import { VipLevelBadge } from '@/ui/badges/VipLevelBadge';
import { MaxVipLevel } from '@/ui/badges/vipLevels';
import { Group } from './Group';

const upTo = (highest: number) => Array.from({ length: highest }, (_, place) => place + 1);
const sizes = ['xlarge', 'large', 'middle', 'small', 'xsmall'];
const bands = [1, 10, 25, 30, 42, 55, 60, 77, 80, 99, 250];
/** As the server draws them: a mark, and room for the clan's word. */
const clanPicture = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 79 18"><rect width="79" height="18" rx="6" fill="#8f3fd1"/><circle cx="11" cy="9" r="5" fill="#ffd36b"/></svg>',
)}`;

const honors = upTo(15).map((place) => ({ name: `Badge ${place}`, description: 'Won somewhere' }));

/** Every level that members wear, in every size. */
export default function Badges({ navigator }: { navigator: Navigator }) {
  // Nobody is signed in here, and levels are shown to members only.
  session.user ??= Object.assign(new User(), { enableVLevel: true });
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Group title="VIP levels">
        <View style={styles.grid}>
          {upTo(MaxVipLevel).map((level) => (
            <VipLevelBadge key={level} vipBadgeLevel={level} size="large" navigator={navigator} />
          ))}
        </View>
      </Group>
      <Group title="Level pictures at 24 points">
        <View style={styles.grid}>
          {upTo(MaxVipLevel).map((level) => (
            <LevelBadgeImage key={level} vipBadgeLevel={level} size="large" />
          ))}
        </View>
        <View style={styles.grid}>
          {upTo(6).map((level) => (
            <LevelBadgeImage key={level} streamerLevel={level} size="large" />
          ))}
        </View>
        <View style={styles.grid}>
          {upTo(8).map((level) => (
            <LevelBadgeImage key={level} streamerLevel={level} isContracted size="large" />
          ))}
        </View>
      </Group>
      <Group title="G-levels">
        <View style={styles.grid}>
          {bands.map((level) => (
            <GLevelBadge key={level} gLevel={level} size="middle" navigator={navigator} />
          ))}
        </View>
      </Group>
      <Group title="Sizes">
        {sizes.map((size) => (
          <View key={size} style={styles.grid}>
            <VipLevelBadge vipBadgeLevel={3} size={size} />
            <VipLevelBadge vipBadgeLevel={7} size={size} />
            <GLevelBadge gLevel={55} size={size} />
          </View>
        ))}
      </Group>
      <Group title="Live room, bullet comment">
        <View style={styles.grid}>
          <VipLevelBadge vipBadgeLevel={9} viewFrom="Live" />
          <VipLevelBadge vipBadgeLevel={9} viewFrom="BulletComment" />
        </View>
      </Group>
      <Group title="Honor badges">
        <HonorBadgePanel list={{ count: 15, badges_info: honors }} navigator={navigator} />
        <HonorBadgePanel list={false} navigator={navigator} />
      </Group>
      <Group title="Clan and coupon">
        <View style={styles.grid}>
          <ClanBadgeImage url={clanPicture} text="Night owls" />
          <ClanLevelBadgeImage clanBadgeLevel={4} clanBadgeColor="#B45BD0" />
          <CouponBadge size="middle" />
          <CouponBadge size="small" />
        </View>
      </Group>
    </ScrollView>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  page: { padding: space.l, gap: space.xl },
  grid: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.m },
});
