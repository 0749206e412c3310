import { Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { underWhite } from '@/core/contrast';
import { ImageAssets } from '../images';
import { badgeText } from './badgeSizes';

interface ClanLevelBadgeImageProps {
  clanBadgeLevel?: number;
  clanBadgeColor?: string;
  style?: StyleProp<ViewStyle>;
}

/** A clan's level on the clan's colour. */
export function ClanLevelBadgeImage({
  clanBadgeLevel,
  clanBadgeColor,
  style,
}: ClanLevelBadgeImageProps) {
  if (!clanBadgeLevel || !clanBadgeColor) return null;
  return (
    <View style={[styles.chip, style, { backgroundColor: underWhite(clanBadgeColor) }]}>
      <Image source={ImageAssets.ic_badge_familylevel} aria-hidden style={styles.small} />
      <Text numberOfLines={1} style={styles.level}>
        {clanBadgeLevel}
      </Text>
    </View>
  );
}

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
