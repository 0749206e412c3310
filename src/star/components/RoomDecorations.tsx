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
import { getTheme, ww } from '@/core/Theme';
import { isBirthdayTime } from '@/core/time/birthdays';
import type { User } from '@/models/User';
import { decorationPicture, ImageAssets } from '@/ui/images';

const NARROW = 360;
/** How early a cake stands on a host's card. */
const CAKE_DAYS = 2;

/** Who stands up for this host: the record says so, or the configuration. */
export const recommenderOf = ({ id = 0, recommendedBy }: User): string | undefined =>
  recommendedBy?.name ?? getRadioAngelRecommendBy()[id];

/** A cake on their birthday, else what they have won. */
function badgeOf({ id = 0, birthday, hasRedEnvelope }: User) {
  const cake = session.config?.streamer_birthday_badge;
  if (!cake || !isBirthdayTime(birthday, CAKE_DAYS))
    return decorationPicture(getUserCampaignBadgeKey(id));
  return hasRedEnvelope ? undefined : decorationPicture(cake);
}

/** On the narrowest screens the rank takes the whole width. */
export const tagOf = ({ id = 0 }: User) =>
  ww < NARROW ? undefined : decorationPicture(getUserCampaignTagKey(id));

/** What a host's card wears. */
export function RoomDecorations({ host }: { host: User }) {
  const { id = 0 } = host;
  const tag = tagOf(host);
  return (
    <>
      {shouldShowFrame(id) && <Frame name={getUserFrameKey(id)} />}
      {tag !== undefined && <Image source={tag} style={styles.tag} />}
    </>
  );
}

/** What waits in the room, and what its host has won. */
export function roomSigns(host: User) {
  const signs = [
    host.hasMonsterChest && ImageAssets.ic_treasure_monster,
    host.hasRedEnvelope && ImageAssets.float_banner_red_envelope,
    badgeOf(host),
  ].filter((sign) => sign !== undefined && sign !== false);
  if (signs.length === 0) return undefined;
  return (
    <View style={styles.signs}>
      {signs.map((sign, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a sign is its place
        <Image key={place} source={sign} style={styles.sign} />
      ))}
    </View>
  );
}

/** Stands on the card's lower edge, in its own proportions. */
function Frame({ name }: { name: string }) {
  const [aspectRatio, setRatio] = useState(1);
  return (
    <Image
      source={decorationPicture(name)}
      onLoad={({ nativeEvent: { source } }) => {
        if (source?.height) setRatio(source.width / source.height);
      }}
      style={[styles.frame, { aspectRatio }]}
    />
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  frame: { position: 'absolute', start: 0, bottom: 0, width: '100%' },
  tag: { position: 'absolute', top: space.s, end: space.s, width: '30%', aspectRatio: 3 },
  signs: { gap: space.xs, pointerEvents: 'none' },
  sign: { width: 36, height: 36, resizeMode: 'contain' },
});
