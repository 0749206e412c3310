import { Image, StyleSheet, Text, View } from 'react-native';
import { getStreamerCampaignBadge } from '@/core/decorations/owned';
import { getTheme } from '@/core/Theme';
import { shortName } from '@/core/wording';
import type { User } from '@/models/User';
import { FaceCard } from '@/ui/FaceCard';
import { faceOf } from '@/ui/faceOf';
import { ImageAssets } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';
import { RoomChips } from './components/RoomChips';
import { RoomDecorations, recommenderOf, roomSigns, tagOf } from './components/RoomDecorations';

interface HostGridCardProps {
  host: User;
  /** Listeners pay nothing. */
  isFree?: boolean;
  /** The list is that of a school's rooms. */
  category?: string;
  onPress: () => void;
  onLongPress?: () => void;
}

/** A host on air, among others: who they are, and what goes on in their room. */
export function HostGridCard({ host, isFree, category, onPress, onLongPress }: HostGridCardProps) {
  const { id = 0, name = '', roomTopic = '', continuousStreamBadgeInfo: streak } = host;
  const hostName = shortName(name);
  const recommender = recommenderOf(host);
  const badges = [
    ...(streak?.current_level && streak.image_url ? [streak.image_url] : []),
    ...getStreamerCampaignBadge(id),
  ];
  return (
    <FaceCard
      source={faceOf(host, 'profile', 'card')}
      onPress={onPress}
      onLongPress={onLongPress}
      frame={<RoomDecorations host={host} />}
      chips={
        <View style={[styles.chips, tagOf(host) !== undefined && styles.besideTag]}>
          <RoomChips host={host} isFree={isFree} category={category} />
        </View>
      }
      action={roomSigns(host)}
    >
      {recommender && (
        <View style={styles.recommended}>
          <Image source={ImageAssets.img_vip_recommend} style={styles.badge} />
          <Text numberOfLines={1} style={[textStyles.caption, styles.recommender]}>
            {recommender}
          </Text>
        </View>
      )}
      <View style={styles.line}>
        {badges.map((uri) => (
          <Image key={uri} source={{ uri, cache: 'force-cache' }} style={styles.badge} />
        ))}
        <Text numberOfLines={1} style={[textStyles.strong, styles.name]}>
          {hostName}
        </Text>
      </View>
      <Text numberOfLines={1} style={[textStyles.caption, styles.topic]}>
        {roomTopic.replace(/\s+/g, ' ') || ' '}
      </Text>
    </FaceCard>
  );
}

const { radius, space } = getTheme();
const styles = StyleSheet.create({
  chips: { alignItems: 'flex-start', gap: space.xs },
  besideTag: { maxWidth: '67%' },
  recommended: {
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    marginBottom: space.xs,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: radius.round,
    backgroundColor: 'white',
  },
  recommender: { flexShrink: 1, color: 'black' },
  line: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: space.xs },
  badge: { width: 16, height: 16 },
  name: { flexShrink: 1 },
  topic: { color: 'white' },
});
