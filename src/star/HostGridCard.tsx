/*
 * Fills a `FaceCard` with what is known about a host's room: signs in the frame, a line of chips,
 * a recommender, badges, name and topic. Nearly everything is derived from `host` on each render,
 * and the card keeps no state of its own. The current user matters only for the roles, which are
 * added to the chips for administrators. Presses are left to the parent.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getUserAngelInfo } from '@/core/contracts';
import { getStreamerCampaignBadge } from '@/core/decorations/owned';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { shortName } from '@/core/wording';
import type { User } from '@/models/User';
import { FaceCard } from '@/ui/FaceCard';
import { faceOf } from '@/ui/faceOf';
import { ImageAssets } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';
import { RoomFrame, RoomSigns, recommenderOf } from './components/RoomDecorations';
import { RoomLine } from './components/RoomLine';

interface HostGridCardProps {
  host: User;
  /** Set for the rooms of a school. */
  category?: string;
  onPress: () => void;
  onLongPress?: () => void;
}

/** A host's roles, for administrators. */
const rolesOf = (host: User) =>
  [`ID: ${host.id}`, getUserAngelInfo(host).join('、')].filter(Boolean).join(', ');

/** A host on air as a card, with details of their room. */
export function HostGridCard({ host, category, onPress, onLongPress }: HostGridCardProps) {
  // The defaults stand in for undefined fields, so that `replace` below has a string to work on.
  // Line breaks in a topic become single spaces, "a\n\nb" giving "a b", and an empty topic becomes
  // one space, which keeps the height of its line.
  const { id = 0, name = '', roomTopic = '', continuousStreamBadgeInfo: streak } = host;
  // Administrators see the text of `rolesOf`. For a host with id 7 and no roles it is "ID: 7",
  // since the empty part is filtered out before joining and leaves no comma behind.
  const me = useUser();
  // Both the condition and the text of the white label: if it is empty, the whole label is left
  // out.
  const recommender = recommenderOf(host);
  // The streak comes first, and needs a level other than 0 as well as a picture. The addresses are
  // also the keys of the images, so each should occur once.
  const badges = [
    ...(streak?.current_level && streak.image_url ? [streak.image_url] : []),
    ...getStreamerCampaignBadge(id),
  ];
  return (
    <FaceCard
      source={faceOf(host, 'profile', 'card')}
      onPress={onPress}
      onLongPress={onLongPress}
      frame={<RoomFrame host={host} />}
      chips={
        <>
          <RoomLine host={host} category={category} />
          {me?.isAdmin && <Text style={[textStyles.caption, styles.admin]}>{rolesOf(host)}</Text>}
        </>
      }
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
          {shortName(name)}
        </Text>
        <RoomSigns host={host} />
      </View>
      <Text numberOfLines={1} style={[textStyles.caption, styles.topic]}>
        {roomTopic.replace(/\s+/g, ' ') || ' '}
      </Text>
    </FaceCard>
  );
}

const { radius, space } = getTheme();
const styles = StyleSheet.create({
  admin: { width: '100%', color: 'white' },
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
  line: { width: '100%', flexDirection: 'row', alignItems: 'center', gap: space.xs },
  badge: { width: 16, height: 16 },
  name: { flexShrink: 1 },
  topic: { color: 'white' },
});
