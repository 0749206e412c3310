/*
 * Turns a member's VIP level into a badge. The raw level first passes through `shownVipLevel`, and
 * everything after that, from picture to name and colours, uses its result. Bullet comments then
 * get just the picture, while other places get a chip inside a `BadgeButton`.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { readAsOne } from '@/platform/spoken';
import { BadgeButton } from './BadgeButton';
import { badgeText, liveSize, Size, sizeOf } from './badgeSizes';
import { shownVipLevel, ViewFrom, vipPicture } from './vipBadge';
import { BadgeStyle, FIRST_NOBLE_LEVEL, VLevelName } from './vipLevels';

interface VipLevelBadgeProps {
  vipBadgeLevel?: number;
  size?: string;
  style?: StyleProp<ViewStyle>;
  viewFrom?: ViewFrom;
  navigator?: Navigator;
}

/** A member's VIP level beside their name. Noble levels show their name, on their colours. */
export function VipLevelBadge({
  vipBadgeLevel = 0,
  size = Size.Small,
  style,
  viewFrom,
  navigator,
}: VipLevelBadgeProps) {
  // Level 0 means no badge. It has no picture, so the check below ends the drawing; a level of 99
  // becomes 11.
  const level = shownVipLevel(vipBadgeLevel, viewFrom);
  const source = vipPicture(level);
  if (!source) return null;
  // The names start with level 1 at index 0, so level 5 reads index 4.
  const name = VLevelName[level - 1] ?? '';
  if (viewFrom === ViewFrom.BulletComment)
    return (
      <View {...readAsOne} role="img" aria-label={name} style={style}>
        <Image source={source} style={styles.bullet} />
      </View>
    );

  // In live rooms the member's chosen font size decides, and `size` is ignored. A size without a
  // picture side, such as `xlarge`, leaves the picture as large as it is.
  const { height, picture, text } = viewFrom === ViewFrom.Live ? liveSize() : sizeOf(size);
  const content = (
    <>
      <Image source={source} style={picture !== undefined && { width: picture, height: picture }} />
      {level >= FIRST_NOBLE_LEVEL && (
        <Text numberOfLines={1} style={[styles.name, text]}>
          {name}
        </Text>
      )}
    </>
  );
  // Only levels 5 to 11 have colours; the ones below get a plain chip without a ground.
  const colors = BadgeStyle[level]?.linearBadgeColor;
  return (
    <BadgeButton
      label={name}
      opens="views.VipBadgeLevelView"
      title={Strings.starPersonalView_vipLevel}
      navigator={navigator}
      style={style}
    >
      {colors ? (
        <LinearGradient
          colors={colors}
          start={{ x: 0, y: 0.5 }}
          end={{ x: 1, y: 0.5 }}
          style={[styles.chip, { height }]}
        >
          {content}
        </LinearGradient>
      ) : (
        <View style={[styles.chip, { height }]}>{content}</View>
      )}
    </BadgeButton>
  );
}

const styles = StyleSheet.create({
  bullet: { width: 16, height: 16 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    paddingHorizontal: 4,
    overflow: 'hidden',
    borderRadius: 4,
  },
  name: badgeText,
});
