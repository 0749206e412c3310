/*
 * Draws a centred row of up to three name cards over the room: the host and two members of the
 * audience. The names come from the nameOnBackground part of the room's look, and the language
 * picks the pictures of the first two cards. Each entry in the table ties a member to a ground and
 * an icon, and entries without a name drop out before the width is shared.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { isJALanguage } from '@/core/session/languages';
import { getTheme, ww } from '@/core/Theme';
import { ImageAssets, type PictureName } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';
import { useRoom } from '../room/useRoom';
import type { Named } from './createRoomLook';

/** Cards with the names that the room celebrates. */
export default function NameCards() {
  const named = useRoom().look.usePart((look) => look.nameOnBackground);
  // Without names there is no row at all, so its top margin takes no space either.
  if (!named) return null;
  const { host, audience, audience1 } = named;
  const isJapanese = isJALanguage();
  const cards: [Named | undefined, ground: PictureName, icon: PictureName][] = [
    isJapanese
      ? [host, 'name_card_hotspring', 'name_card_streamer_icon']
      : [host, 'name_card_streamer_spring_party', 'name_card_streamer_icon_spring_party'],
    isJapanese
      ? [audience, 'name_card_hotspring', 'name_card_user_icon']
      : [audience, 'name_card_user_spring_party', 'name_card_user_icon_spring_party'],
    [audience1, 'name_card_bg_No2', 'name_card_user_icon_No2'],
  ];
  // This must come before the width is worked out, so that the named cards share the whole row.
  // With a width of 390 and spaces of 8 and 4, three cards get (390 - 16) / 3 - 4, about 120 each,
  // while two would get 183 and stop at 144.
  const shown = cards.filter(([member]) => member?.name);
  // All names get the same width.
  const maxWidth = Math.min(WIDEST, (ww - 2 * space.s) / shown.length - space.xs);
  return (
    <View style={styles.row}>
      {shown.map(([member, ground, icon]) => (
        <View key={icon} style={[styles.card, { maxWidth }]}>
          <Image source={ImageAssets[ground]} resizeMode="stretch" style={styles.ground} />
          <Image source={ImageAssets[icon]} style={styles.icon} />
          <Text numberOfLines={1} style={[textStyles.small, styles.name]}>
            {member?.name}
          </Text>
        </View>
      ))}
    </View>
  );
}

const WIDEST = 144;
const { radius, space } = getTheme();
// White text needs it on the cards' bright start.
const shadow = { textShadowColor: 'rgba(0,0,0,0.7)', textShadowRadius: 4 };
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: space.xs,
    marginTop: space.xs,
    paddingHorizontal: space.s,
  },
  card: {
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    overflow: 'hidden',
    paddingStart: space.xs,
    paddingEnd: space.m,
    borderRadius: radius.round,
  },
  ground: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  icon: { width: 28, height: 28 },
  name: { flexShrink: 1, color: 'white', fontWeight: '700', ...shadow },
});
