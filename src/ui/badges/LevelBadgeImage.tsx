import { Image, type ImageStyle, type StyleProp, View, type ViewStyle } from 'react-native';
import { readAsOne } from '@/platform/spoken';
import { pictureNamed } from '../images';
import { Size } from './badgeSizes';
import { maxContractedStreamerLevel, maxStreamerLevel } from './streamerLevels';
import { shownVipLevel, type ViewFrom, vipPicture } from './vipBadge';

/** These are the exact keys; with any other the caller's style sizes the picture. */
const sides: Partial<Record<string, number>> = { xLarge: 32, large: 24, xmiddle: 22, xlmiddle: 18 };

interface LevelBadgeImageProps {
  vipBadgeLevel?: number;
  streamerLevel?: number;
  /** Contracted streamers have badges and levels of their own. */
  isContracted?: boolean;
  size?: string;
  style?: StyleProp<ImageStyle>;
  viewFrom?: ViewFrom;
}

/** The picture of a VIP level, or of a streamer's level. */
export function LevelBadgeImage({
  vipBadgeLevel = 0,
  streamerLevel = 0,
  isContracted = false,
  size = Size.Small,
  style,
  viewFrom,
}: LevelBadgeImageProps) {
  const vipLevel = shownVipLevel(vipBadgeLevel, viewFrom);
  if (vipBadgeLevel && !vipLevel) return null;
  const source =
    streamerLevel > 0 ? streamerPicture(streamerLevel, isContracted) : vipPicture(vipLevel);

  const side = sides[size];
  const box = [side !== undefined && { width: side, height: side }, style];
  // Nobody's level keeps its place free.
  if (!source) return <View style={box as StyleProp<ViewStyle>} />;
  const level = streamerLevel > 0 ? streamerLevel : vipLevel;
  return (
    <Image
      {...readAsOne}
      source={source}
      aria-label={`LV.${level}`}
      resizeMode="contain"
      style={box}
    />
  );
}

const streamerPicture = (level: number, isContracted: boolean) =>
  isContracted
    ? pictureNamed(`icon_vip_lvStreamer_Contracted${Math.min(level, maxContractedStreamerLevel)}`)
    : pictureNamed(`icon_vip_lvStreamer${Math.min(level, maxStreamerLevel)}`);
