/*
 * Draws a small chip with an icon and a clan's level. The clan's colour first passes through
 * `underWhite`, since the number on it is white, and is applied after the caller's style, so that
 * style can't replace it.
 */
import {
  Image,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { underWhite } from '@/core/contrast';
import { ImageAssets } from '../images';
import { badgeText, Size } from './badgeSizes';

interface ClanLevelBadgeImageProps {
  clanBadgeLevel?: number;
  clanBadgeColor?: string;
  size?: string;
  style?: StyleProp<ViewStyle>;
  styleText?: StyleProp<TextStyle>;
}

/** A clan's level on the clan's colour. */
export function ClanLevelBadgeImage({
  clanBadgeLevel,
  clanBadgeColor,
  size = Size.Small,
  style,
  styleText,
}: ClanLevelBadgeImageProps) {
  // Level 0 and an empty colour count as missing, and either one is enough to draw nothing.
  if (!clanBadgeLevel || !clanBadgeColor) return null;
  return (
    <View style={[styles.chip, style, { backgroundColor: underWhite(clanBadgeColor) }]}>
      <Image
        source={ImageAssets.ic_badge_familylevel}
        aria-hidden
        style={size === Size.Small && styles.small}
      />
      <Text numberOfLines={1} style={[styles.level, styleText]}>
        {clanBadgeLevel}
      </Text>
    </View>
  );
}

/**
 * Only the small size fixes the icon at 12; otherwise the picture keeps its own size.
 */
const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    paddingHorizontal: 4,
    borderRadius: 4,
  },
  small: { width: 12, height: 12 },
  level: { ...badgeText, fontSize: 10 },
});
