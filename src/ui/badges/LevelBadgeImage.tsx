import { Image, type ImageStyle, type StyleProp, View, type ViewStyle } from 'react-native';
import { readAsOne } from '@/platform/spoken';
import { pictureNamed } from '../images';
import { Size } from './badgeSizes';
import { maxContractedStreamerLevel, maxStreamerLevel } from './streamerLevels';
import { shownVipLevel, type ViewFrom, vipPicture } from './vipBadge';

/** Only these keys have a size; otherwise the caller's style decides. */
const sides: Partial<Record<string, number>> = { xLarge: 32, large: 24, xmiddle: 22, xlmiddle: 18 };

interface LevelBadgeImageProps {
  vipBadgeLevel?: number;
  streamerLevel?: number;
  /** Streamers under contract have their own badges and levels. */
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
  // Without a level the room stays empty.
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
