/*
 * Draws one run of gifts as a coloured strip with the sender's face and name, the gift's label and
 * its picture, and the count beside it. It keeps no state: all of it comes from the run it is
 * given. Gift fields are untyped, so they pass through named before they are used as text or as an
 * address.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet, Text, View } from 'react-native';
import { getCategoryText } from '@/core/config/categories';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { textStyles } from '@/ui/textStyles';
import { roomFace } from '../../room/roomFace';
import type { GiftRun } from '../state/giftLanes';

/**
 * Turns anything but a string into an empty one, which lets the chains of fallbacks go on to their
 * next choice. A gift with an update_text 'A' and a category text 'B' is labelled 'A', but 'B' if
 * it is free.
 */
const named = (value: unknown) => (typeof value === 'string' ? value : '');

/** The gift's special text, or its name. */
const labelOf = (gift: Record<string, unknown> = {}) =>
  (gift.is_free ? getCategoryText(gift) : undefined) ||
  named(gift.update_text) ||
  getCategoryText(gift) ||
  named(gift.gift_name);

/** A member, their gift, and its count. */
export function GiftBoomBanner({ run: { message, count } }: { run: GiftRun }) {
  const { user, gift } = message;
  // An empty result hides the picture, so no image is asked to load an empty address.
  const picture = named(gift?.realTimeImage) || named(gift?.image);
  return (
    <View style={styles.row}>
      <LinearGradient
        colors={ground}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={styles.strip}
      >
        {user && <Image source={roomFace(user)} style={styles.face} />}
        <View style={styles.words}>
          <Text numberOfLines={1} style={[textStyles.caption, styles.name]}>
            {user?.name}
          </Text>
          <Text numberOfLines={1} style={[textStyles.caption, styles.text]}>
            {Strings.formatString(Strings.angelRadioView_giftAPresent, labelOf(gift))}
          </Text>
        </View>
        {picture !== '' && <Image source={{ uri: picture }} style={styles.gift} />}
      </LinearGradient>
      {count > 1 && <Text style={styles.count}>x{count}</Text>}
    </View>
  );
}

/**
 * The count's line is 28 high, less than this, so the row keeps its height when a count appears at
 * 2.
 */
export const BANNER_HEIGHT = 40;
const ground = ['#5B2BB8', '#A8306F'] as const;
const { space, radius } = getTheme();
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s, paddingStart: space.m },
  strip: {
    maxWidth: 220,
    height: BANNER_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    padding: space.xs,
    borderRadius: radius.round,
  },
  face: { width: 32, height: 32, borderRadius: radius.round },
  words: { flexShrink: 1 },
  name: { color: 'white', fontWeight: '700' },
  text: { color: 'white' },
  gift: { width: 32, height: 32 },
  count: {
    fontSize: 22,
    lineHeight: 28,
    fontWeight: '800',
    fontStyle: 'italic',
    color: '#FFD27A',
    textShadowColor: 'rgba(0,0,0,0.8)',
    textShadowRadius: 4,
  },
});
