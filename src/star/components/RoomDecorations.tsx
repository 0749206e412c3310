import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { getRadioAngelRecommendBy } from '@/core/config/liveRooms';
import {
  getUserCampaignBadgeKey,
  getUserCampaignTagKey,
  getUserFrameKey,
  shouldShowFrame,
} from '@/core/decorations/owned';
import { session } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { isBirthdayTime } from '@/core/time/birthdays';
import type { User } from '@/models/User';
import { decorationPicture, ImageAssets } from '@/ui/images';

/** A birthday cake appears so early. */
const CAKE_DAYS = 2;

/** The host's recommender, from the record or the configuration. */
export const recommenderOf = ({ id = 0, recommendedBy }: User): string | undefined =>
  recommendedBy?.name ?? getRadioAngelRecommendBy()[id];

/** A cake on their birthday, otherwise a badge. */
function badgeOf({ id = 0, birthday, hasRedEnvelope }: User) {
  const cake = session.config?.streamer_birthday_badge;
  if (!cake || !isBirthdayTime(birthday, CAKE_DAYS))
    return decorationPicture(getUserCampaignBadgeKey(id));
  return hasRedEnvelope ? undefined : decorationPicture(cake);
}

/** Rewards in the room, and the host's badges. Those without room beside the name are hidden. */
export function RoomSigns({ host }: { host: User }) {
  const signs = [
    host.hasMonsterChest && ImageAssets.ic_treasure_monster,
    host.hasRedEnvelope && ImageAssets.float_banner_red_envelope,
    badgeOf(host),
  ];
  const tag = decorationPicture(getUserCampaignTagKey(host.id ?? 0));
  if (!signs.some(Boolean) && tag === undefined) return null;
  return (
    <View style={styles.signs}>
      {signs.map(
        (sign, place) =>
          // biome-ignore lint/suspicious/noArrayIndexKey: a sign is its place
          sign && <Image key={place} source={sign} style={styles.sign} />,
      )}
      {tag !== undefined && <Image source={tag} style={styles.tag} />}
    </View>
  );
}

/** A frame at the card's lower edge, in its own proportions. */
export function RoomFrame({ host: { id = 0 } }: { host: User }) {
  const [aspectRatio, setRatio] = useState(1);
  if (!shouldShowFrame(id)) return null;
  return (
    <Image
      source={decorationPicture(getUserFrameKey(id))}
      onLoad={({ nativeEvent: { source } }) => {
        if (source?.height) setRatio(source.width / source.height);
      }}
      style={[styles.frame, { aspectRatio }]}
    />
  );
}

const HEIGHT = 20;
const { space } = getTheme();
const styles = StyleSheet.create({
  frame: { position: 'absolute', start: 0, bottom: 0, width: '100%' },
  signs: {
    flex: 1,
    // The first one stays visible beside a long name.
    minWidth: HEIGHT,
    height: HEIGHT,
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: space.xs,
    overflow: 'hidden',
  },
  sign: { width: HEIGHT, height: HEIGHT, resizeMode: 'contain' },
  tag: { width: 48, height: HEIGHT, resizeMode: 'contain' },
});
